import { Search, X } from 'lucide-react';
import type { MouseEvent } from 'react';
import { Button } from '../controls/Button';
import { TextInput, type TextInputProps } from './TextInput';

export interface SearchFieldProps extends TextInputProps {
  readonly onChange: (value: string) => void;
  /** Also names the field. */
  readonly placeholder: string;
  /** Given, a button of this name empties the field; it takes the place of `trailing` while there is text. */
  readonly clearLabel?: string;
}

export function SearchField({ clearLabel, trailing, ...input }: SearchFieldProps) {
  function clear({ currentTarget }: MouseEvent) {
    // The button is about to go, and would take the focus with it.
    currentTarget.closest(':has(> input)')?.querySelector('input')?.focus();
    input.onChange('');
  }

  const clearButton = clearLabel && input.value && (
    <Button icon variant="ghost" size="sm" tip={clearLabel} onClick={clear}>
      <X />
    </Button>
  );
  return (
    <TextInput
      type="search"
      icon={Search}
      aria-label={input.placeholder}
      trailing={clearButton || trailing}
      {...input}
    />
  );
}
