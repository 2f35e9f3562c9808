/*
 * Wraps a native select so that the caller gets back its own typed value. The DOM only holds
 * strings, so a choice is looked up in `options` by its place. Options with a group are drawn
 * under its heading, the others directly.
 */
import { ChevronDown } from 'lucide-react';
import type { ComponentProps } from 'react';
import { groupBy } from '../../../../core/collections';
import { classes } from '../../../../core/text';
import { Adorned, type Adornments } from './Adorned';
import styles from './field.module.css';

export interface SelectOption<Value> {
  readonly value: Value;
  readonly label: string;
  /** The heading that it stands under. The options of a group follow each other. */
  readonly group?: string;
}

export interface SelectProps<Value>
  extends Pick<Adornments, 'icon'>,
    Omit<ComponentProps<'select'>, 'value' | 'onChange' | 'children'> {
  readonly value: Value;
  readonly onChange: (value: Value) => void;
  readonly options: readonly SelectOption<Value>[];
}

export function Select<Value extends string | number>({
  onChange,
  options,
  icon,
  className,
  ...native
}: SelectProps<Value>) {
  // The index counts the options as drawn, so grouping must not change their order. If A and C
  // shared a group with B between them, C would be drawn second, and choosing it would report B.
  function choose(index: number) {
    const option = options[index];
    // An index of -1, with nothing selected, finds no option and reports nothing.
    if (option) onChange(option.value);
  }

  return (
    <Adorned icon={icon} trailing={<ChevronDown size={15} />} className={className}>
      <select
        className={classes(styles.box, styles.select)}
        onChange={(event) => choose(event.target.selectedIndex)}
        {...native}
      >
        {[...groupBy(options, ({ group = '' }) => group)].map(([group, members]) =>
          group ? (
            <optgroup key={group} label={group}>
              {members.map(optionOf)}
            </optgroup>
          ) : (
            members.map(optionOf)
          ),
        )}
      </select>
    </Adorned>
  );
}

/**
 * The value is also the key, so it must be unique among its neighbours.
 */
function optionOf({ value, label }: SelectOption<string | number>) {
  return (
    <option key={value} value={value}>
      {label}
    </option>
  );
}
