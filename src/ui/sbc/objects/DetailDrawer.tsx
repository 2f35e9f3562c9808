/*
 * Shows one object of the import in a sheet, from its findings and references down to its source
 * lines. The id steers it all: the object is looked up by it, and the sheet is open only while one
 * is found. Links in the sections call `onOpen`, and the drawer moves on once its owner passes the
 * new id.
 */
import { useMemo, useState } from 'react';
import { lc } from '../../../core/text';
import { entryOf } from '../../../core/values';
import type { SbcImport, SbcObject, SbcTableSummary } from '../../../sbc/record';
import { Badge } from '../../shell/kit/figures/Badge';
import { Sheet } from '../../shell/kit/overlays/Sheet';
import { useT } from '../../shell/language/useT';
import { tableTitle } from '../texts/sbc';
import { DetailSection, type LinksProps } from './detail/DetailSection';
import styles from './detail/detail.module.css';
import { Fields } from './detail/Fields';
import { ProxyAddresses } from './detail/ProxyAddresses';
import { References } from './detail/References';
import { Source } from './detail/Source';
import { UsedBy } from './detail/UsedBy';
import { issuesFor } from './findings';
import { IssueList } from './IssueList';

export interface DetailDrawerProps {
  readonly result: SbcImport;
  readonly id: string | null;
  readonly onOpen: (id: string) => void;
  readonly onClose: () => void;
}

export function DetailDrawer({ result, id, onOpen, onClose }: DetailDrawerProps) {
  const { sbc } = useT();
  // Held outside the keyed body, so the choice outlasts a move to another object.
  const [widened, setWidened] = useState(false);
  const object = entryOf(result.objects, id ?? undefined);
  // Of a table that is in the file twice, the copy that holds the row.
  const summary =
    object && result.tables.findLast(({ name, startLine }) => name === object.table && startLine <= object.line);

  // The key mounts a new body for each object, and that is what makes React call `startAtTop`
  // again; the function itself stays the same, so without the key it would not run on a move
  // between objects.
  return (
    <Sheet
      open={object !== undefined}
      onClose={onClose}
      width={620}
      eyebrow={object && tableTitle(sbc, object.table)}
      title={object?.name}
      subtitle={object && <Place object={object} summary={summary} />}
    >
      {object && (
        <div key={object.id} ref={startAtTop} className={styles.sections}>
          <Findings result={result} object={object} />
          {lc(object.table) === 'proxyset' && <ProxyAddresses result={result} object={object} onOpen={onOpen} />}
          <References result={result} object={object} onOpen={onOpen} />
          <UsedBy result={result} object={object} onOpen={onOpen} />
          <Fields object={object} />
          <Source lines={result.sourceLines} object={object} summary={summary} widened={widened} onWiden={setWidened} />
        </div>
      )}
    </Sheet>
  );
}

/** The button that led to this object went with the last one, and took the focus along. */
function startAtTop(body: HTMLElement | null): void {
  // React also calls a ref with null when the body goes, hence the optional chaining.
  body?.parentElement?.scrollTo(0, 0);
  // `preventScroll` keeps the browser from moving the view when the dialog takes the focus.
  body?.closest<HTMLElement>('[role="dialog"]')?.focus({ preventScroll: true });
}

function Place({ object, summary }: { readonly object: SbcObject; readonly summary: SbcTableSummary | undefined }) {
  const { detail, table } = useT().sbc;
  const { line, endLine } = object;
  return (
    <div className={styles.place}>
      <span className="mono">{`${object.table} ${object.index}`}</span>
      <span>{detail.position(object.position + 1)}</span>
      <span>{line === endLine ? detail.line(line) : table.lines(line, endLine)}</span>
      {summary?.known ? (
        <Badge tone="info">{detail.configured}</Badge>
      ) : (
        <Badge tone="warn">{table.unknownTable}</Badge>
      )}
    </div>
  );
}

function Findings({ result, object }: Omit<LinksProps, 'onOpen'>) {
  const { sbc } = useT();
  const issues = useMemo(() => issuesFor(result, object), [result, object]);
  // Leaves out the heading too, so no empty section is drawn.
  if (issues.length === 0) return null;
  return (
    <DetailSection title={sbc.detail.issues}>
      <IssueList issues={issues} />
    </DetailSection>
  );
}
