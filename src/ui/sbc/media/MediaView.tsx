/*
 * Lays out the media page: the profile comparison, then the realms, then the coder tables. The
 * comparison is drawn even without profiles, while a table without rows is left out, and its
 * heading with it.
 */
import { tableOf } from '../../../sbc/accessors';
import type { SbcImport } from '../../../sbc/record';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Page } from '../../shell/kit/layout/Page';
import { useT } from '../../shell/language/useT';
import { ObjectTable } from '../objects/ObjectTable';
import styles from './MediaView.module.css';
import { ProfileComparison } from './ProfileComparison';

export interface MediaViewProps {
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
}

const REALM_TABLE = 'CpMediaRealm';
/**
 * Shown in this order, each under its own name.
 */
const CODER_TABLES = ['AudioCodersGroups', 'AudioCoders', 'AllowedAudioCodersGroups', 'AllowedAudioCoders'];

export function MediaView({ result, onOpen }: MediaViewProps) {
  const t = useT().sbcUi.media;
  // Covers a missing table as well as one with no rows. It has to be a real boolean: a bare count
  // of 0 before `&&` would be drawn on the page as "0".
  const hasRows = (table: string) => Boolean(tableOf(result, table)?.rowCount);
  const coderTables = CODER_TABLES.filter(hasRows);
  return (
    <Page>
      <ProfileComparison result={result} onOpen={onOpen} />
      {hasRows(REALM_TABLE) && (
        <div>
          <CardHeader title={t.realms} />
          <ObjectTable result={result} table={REALM_TABLE} onOpen={onOpen} />
        </div>
      )}
      {coderTables.length > 0 && (
        <div>
          <CardHeader title={t.coders} />
          {coderTables.map((table) => (
            <div key={table} className={styles.coders}>
              <h3 className={styles.caption}>{`[ ${table} ]`}</h3>
              <ObjectTable result={result} table={table} onOpen={onOpen} allColumns />
            </div>
          ))}
        </div>
      )}
    </Page>
  );
}
