/*
 * Stacks several tables of an import on one page, each drawn by TableBlock, or says that there are
 * none.
 */
import { tableOf } from '../../../sbc/accessors';
import type { SbcImport } from '../../../sbc/record';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { TableBlock } from './TableBlock';

export interface GroupProps {
  readonly result: SbcImport;
  readonly tables: readonly string[];
  readonly onOpen: (id: string) => void;
}

/** Those of the named tables that the file has, one under the other. */
export function Group({ result, tables, onOpen }: GroupProps) {
  const { sbc } = useT();
  // The order is that of the names handed in, not that of the file, and names without a table are
  // skipped silently.
  const present = tables.filter((name) => tableOf(result, name));
  if (present.length === 0) return <p className="muted">{sbc.overview.empty}</p>;
  return (
    <Page>
      {present.map((name) => (
        <TableBlock key={name} result={result} name={name} onOpen={onOpen} />
      ))}
    </Page>
  );
}
