/*
 * Renders a parameter as one button with its name, value and line number, and hands that line to
 * `onLine` when clicked.
 */
import type { SbcParam } from '../../../sbc/record';
import { FieldValue } from '../objects/FieldValue';
import styles from './Params.module.css';

export interface ParamRowProps {
  readonly p: SbcParam;
  readonly onLine: (line: number) => void;
}

export function ParamRow({ p: { name, value, line, sensitive }, onLine }: ParamRowProps) {
  // `FieldValue` tells an empty value apart by this state, not by the text.
  const state = value === '' ? 'empty' : 'value';
  return (
    <button type="button" className={styles.row} onClick={() => onLine(line)}>
      <b className="mono truncate">{name}</b>
      <span>
        <FieldValue f={{ key: name, column: name, text: value, state, masked: sensitive }} />
      </span>
      <span className="faint nums">{line}</span>
    </button>
  );
}
