/*
 * Warns in one line which sections a comparison left out and why, so that their absence isn't read
 * as a removal. The caller supplies the wording, which lets different pages use the same notice.
 */
import { TriangleAlert } from 'lucide-react';
import type { SkippedSection } from '../../../snapshot/comparison/record';
import { Notice } from '../../shell/kit/layout/Notice';
import styles from './SkippedNotice.module.css';
import { sectionName } from './sections';

interface SkippedNoticeProps {
  readonly skipped: readonly SkippedSection[];
  readonly texts: { readonly notCompared: string; readonly missingNotRemoval: string };
}

/** The sections that were left out of a comparison, if any. */
export function SkippedNotice({ skipped, texts }: SkippedNoticeProps) {
  if (skipped.length === 0) return null;
  // Two skipped sections read like "Users (reason) · Groups (reason)".
  const sections = skipped.map(({ section, reason }) => `${sectionName(section)} (${reason})`).join(' · ');
  return (
    <Notice tone="warn" icon={TriangleAlert}>
      <b className={styles.lead}>{texts.notCompared}</b> {sections} — {texts.missingNotRemoval}
    </Notice>
  );
}
