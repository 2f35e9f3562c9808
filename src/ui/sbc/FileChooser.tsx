import type { ChangeEvent, Ref } from 'react';

export const SBC_ACCEPT = '.ini,.txt,.conf,.cfg,text/plain';

interface FileChooserProps {
  /** A click on the element opens the dialog. */
  readonly ref: Ref<HTMLInputElement>;
  readonly onFile: (file: File) => void;
}

/** The hidden chooser of a configuration file. */
export function FileChooser({ ref, onFile }: FileChooserProps) {
  function take({ target }: ChangeEvent<HTMLInputElement>) {
    const file = target.files?.[0];
    // Emptied, it reports the same file again.
    target.value = '';
    if (file) onFile(file);
  }

  return <input ref={ref} type="file" accept={SBC_ACCEPT} hidden onChange={take} />;
}
