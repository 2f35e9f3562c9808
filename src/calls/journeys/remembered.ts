const MOST_TEXTS = 1000;

/** For columns that repeat a few words in every row: each word is read once, and its rows share the answer. */
export function remembered<Answer>(read: (text: string) => Answer): (text?: string) => Answer {
  const answers = new Map<string, { readonly answer: Answer }>();
  return (text = '') => {
    const known = answers.get(text);
    if (known) return known.answer;
    if (answers.size >= MOST_TEXTS) return read(text);
    // A cell can be a slice of its file's text, and keeping the cell itself would keep the whole file.
    const copy = structuredClone(text);
    const answer = read(copy);
    answers.set(copy, { answer });
    return answer;
  };
}
