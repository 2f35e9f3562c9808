import { useEffect, useEffectEvent, useState } from 'react';

/** The text of a field that saves when it is left. After a save it shows what is stored, so a refused value goes. */
export function useEntry<Value extends string | number>(
  stored: Value,
  read: (text: string) => Value,
  save: (value: Value) => Promise<void> | void,
) {
  const [unsaved, setUnsaved] = useState<string>();

  async function commit(value: Value): Promise<void> {
    const sent = String(value);
    setUnsaved(sent);
    if (value !== stored) await save(value);
    setUnsaved((text) => (text === sent ? undefined : text));
  }

  const entry = unsaved ?? String(stored);
  const leave = () => commit(read(entry));

  // A shortcut to another page takes the field away without a blur.
  const vanish = useEffectEvent(() => unsaved !== undefined && leave());
  useEffect(() => () => void vanish(), []);

  return { entry, setEntry: setUnsaved, commit, leave };
}
