import { useEffect, useRef, useState } from 'react';
import type { FindMove, Matches } from '../../../../platform/reportView/protocol';
import type { ReportView } from '../frame/frameLink';

export type Find = ReturnType<typeof useFind>;

/** The find bar's state. A text that is typed early, or that outlasts a report, is looked for once a view is ready. */
export function useFind(view: ReportView | undefined) {
  const field = useRef<HTMLInputElement>(null);
  const [isOpen, setOpen] = useState(false);
  const [text, setText] = useState('');
  const [found, setFound] = useState<{ readonly text: string; readonly matches: Matches }>();

  useEffect(() => {
    view?.send(text ? { kind: 'find', text, move: 'first' } : { kind: 'stopFinding' });
  }, [view, text]);

  return {
    field,
    isOpen,
    text,
    setText,
    matches: view && found?.text === text ? found.matches : undefined,
    onFound: (searched: string, matches: Matches) => setFound({ text: searched, matches }),
    move(move: FindMove) {
      if (text) view?.send({ kind: 'find', text, move });
    },
    open() {
      setOpen(true);
      field.current?.focus();
      field.current?.select();
    },
    close() {
      setOpen(false);
      setText('');
    },
  };
}
