/*
 * Lists the tables of the chosen file, each with its own editor, below the facts and issues of the
 * file as a whole. The draft comes down from the caller, and an edit goes back up through `onEdit`
 * with the index of its part.
 */
import { memo } from 'react';
import type { CustomerProfile } from '../../../../core/profiles/record';
import type { DraftPart, ImportDraft } from '../draft';
import { PartEditor } from '../editor/PartEditor';
import { IssueList } from '../IssueList';
import type { PartState } from '../partState';
import { problemsOf } from '../problems';
import styles from './steps.module.css';

interface Editing {
  readonly profile: CustomerProfile;
  readonly zone: string;
  readonly mask: boolean;
  /**
   * Must stay the same function between draws: a new one would make `memo` draw every part again.
   */
  readonly onEdit: (index: number, patch: Partial<PartState>) => void;
}

export function MapStep({ draft, ...editing }: Editing & { readonly draft: ImportDraft }) {
  const { fileName, size, kind, params, issues } = draft.inspection;
  return (
    <>
      <p className={styles.text}>
        <b>{fileName}</b> · {Math.round(size / 1024)} kB · {kind.toUpperCase()}
        {params?.from && ' · parameters.json'}
      </p>
      <IssueList issues={issues} />
      {draft.parts.map((one) => (
        <Part key={one.index} {...one} {...editing} multi={draft.parts.length > 1} />
      ))}
    </>
  );
}

/** An archive can hold dozens of tables, and an edit draws only its own again. */
const Part = memo(function Part({ index, state, onEdit, ...editor }: DraftPart & Editing & { multi: boolean }) {
  // Worked out inside the memoized component, so an edit checks its own part again and not the
  // others.
  const problems = problemsOf(editor.part, state, editor.zone, editor.profile.tenantId);
  return <PartEditor {...editor} st={state} problems={problems} onChange={(patch) => onEdit(index, patch)} />;
});
