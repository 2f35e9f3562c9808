import type { ChangeEvent, Ref } from 'react';

export interface FileChooserProps {
  /** A click on the element opens the dialog. */
  readonly ref: Ref<HTMLInputElement>;
  readonly accept: string;
  readonly onFile: (file: File) => void;
}

/** A hidden chooser of one file. */
export function FileChooser({ ref, accept, onFile }: FileChooserProps) {
  function take({ target }: ChangeEvent<HTMLInputElement>) {
    const file = target.files?.[0];
    // Emptied, it reports the same file again.
    target.value = '';
    if (file) onFile(file);
  }

  return <input ref={ref} type="file" accept={accept} hidden onChange={take} />;
}
