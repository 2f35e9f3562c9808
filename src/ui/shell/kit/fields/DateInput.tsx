import { useState } from 'react';
import { TextInput, type TextInputProps } from './TextInput';

/** Without a maximum the year takes six digits, and typing does not move on to the hour. */
const LATEST = { date: '9999-12-31', 'datetime-local': '9999-12-31T23:59' } as const;

interface DateInputProps extends Omit<TextInputProps, 'max' | 'onBlur'> {
  readonly type: keyof typeof LATEST;
  readonly onChange: (value: string) => void;
}

/**
 * A date is empty at the 0 of "05", and a value put in its place would undo the typing. So an empty one is only passed
 * on when the field is left.
 */
export function DateInput({ value, onChange, ...input }: DateInputProps) {
  const [incomplete, setIncomplete] = useState(false);

  function enter(text: string): void {
    setIncomplete(!text);
    if (text) onChange(text);
  }

  function leave(): void {
    if (incomplete) onChange('');
    setIncomplete(false);
  }

  return (
    <TextInput {...input} max={LATEST[input.type]} value={incomplete ? '' : value} onChange={enter} onBlur={leave} />
  );
}
