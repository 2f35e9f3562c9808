/*
 * Switches between a search button and a find bar, driven by the state that useFind keeps. Typing
 * goes to find.setText, while Enter, Shift+Enter and the two arrows go to find.move. The counter
 * stays empty as long as there are no matches for the current text.
 */
import { ChevronDown, ChevronUp, Search, X } from 'lucide-react';
import { type KeyboardEvent, useRef } from 'react';
import { flushSync } from 'react-dom';
import { SearchField } from '../../../shell/kit/fields/SearchField';
import { useT } from '../../../shell/language/useT';
import styles from './FindControl.module.css';
import { ToolButton } from './ToolButton';
import type { Find } from './useFind';

export function FindControl({ find }: { readonly find: Find }) {
  const t = useT().reports.viewer;
  const opener = useRef<HTMLButtonElement>(null);
  const { matches } = find;

  function close() {
    // The opener button is mounted only while the bar is closed. flushSync renders that state at
    // once; without it the ref would still be null on the next line and the focus would be lost.
    flushSync(find.close);
    opener.current?.focus();
  }

  function onKeyDown({ key, shiftKey }: KeyboardEvent) {
    if (key === 'Enter') find.move(shiftKey ? 'previous' : 'next');
    else if (key === 'Escape') close();
  }

  // On opening from here the field does not exist yet, so find.open cannot focus it and autoFocus
  // does so instead.
  if (!find.isOpen) return <ToolButton ref={opener} icon={Search} tip={t.find} onClick={find.open} />;
  return (
    <search className={styles.bar}>
      <SearchField
        ref={find.field}
        autoFocus
        className={styles.field}
        placeholder={t.findPlaceholder}
        value={find.text}
        onChange={find.setText}
        onKeyDown={onKeyDown}
        trailing={<output className={styles.counter}>{matches && `${matches.active}/${matches.total}`}</output>}
      />
      <ToolButton size="sm" icon={ChevronUp} tip={t.prev} onClick={() => find.move('previous')} />
      <ToolButton size="sm" icon={ChevronDown} tip={t.next} onClick={() => find.move('next')} />
      <ToolButton size="sm" icon={X} tip={t.closeFind} onClick={close} />
    </search>
  );
}
