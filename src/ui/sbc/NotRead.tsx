import { FileQuestionMark } from 'lucide-react';
import type { SbcImport } from '../../sbc/record';
import { Card } from '../shell/kit/layout/cards/Card';
import { EmptyState } from '../shell/kit/layout/EmptyState';
import { useT } from '../shell/language/useT';
import { failureReason } from './texts/sbc';

/** Stands where the views of a file would, when nothing in it could be read. */
export function NotRead({ result }: { readonly result: SbcImport }) {
  const { sbc } = useT();
  return (
    <Card>
      <EmptyState compact icon={FileQuestionMark} title={sbc.status.failed} body={failureReason(sbc, result)} />
    </Card>
  );
}
