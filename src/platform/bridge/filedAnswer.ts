/**
 * An answer whose bulk lies in a JSON file. The page is handed that file and reads it from the disk, several times
 * faster than anything that we can send it. The page's caller gets the whole answer.
 */
export class FiledAnswer<Answer> {
  /** With a stand-in where the file's content belongs. */
  readonly outline: Answer;
  readonly file: AnswerFile;

  constructor(outline: Answer, file: AnswerFile) {
    this.outline = outline;
    this.file = file;
  }
}

interface AnswerFile {
  readonly path: string;
  /** The member that the content replaces; without one, the whole answer. */
  readonly at?: string;
  /** The browser refuses to go on with a file that has been replaced. */
  whileUnchanged(read: () => Promise<void>): Promise<void>;
}
