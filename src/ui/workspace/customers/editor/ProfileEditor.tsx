import { useState } from 'react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { EditorSheet } from './EditorSheet';

export interface ProfileEditorProps {
  /** The record to edit; none while the editor is closed. */
  readonly initial?: Partial<CustomerProfile> | null;
  readonly onClose: () => void;
}

/** Gives every opening a fresh form, and keeps the last one on show while the sheet slides out. */
export function ProfileEditor({ initial, onClose }: ProfileEditorProps) {
  const [last, setLast] = useState({ given: initial, shown: initial ?? { name: '' }, openings: 0 });
  if (initial !== last.given) {
    setLast({ given: initial, shown: initial ?? last.shown, openings: last.openings + (initial ? 1 : 0) });
  }
  return <EditorSheet key={last.openings} open={Boolean(initial)} initial={last.shown} onClose={onClose} />;
}
