/*
 * Compares the profiles of an import side by side, with a row for each setting and a column for
 * each profile. `profileDifferences` finds the profiles and the keys that differ,
 * `profileSettings` the cells, and the mode kept here picks which settings are drawn. Both
 * directions are cut to a limit, and the lines at the foot are given the full totals.
 */
import { useMemo, useState } from 'react';
import type { SbcImport } from '../../../sbc/record';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { Table } from '../../shell/kit/lists/Table';
import { useT } from '../../shell/language/useT';
import { ShownOf } from '../FirstOf';
import { FieldValue } from '../objects/FieldValue';
import { TableFrame } from '../objects/TableFrame';
import { DRAWN_COLUMNS } from '../objects/tableRows';
import styles from './MediaView.module.css';
import { profileDifferences, profileSettings } from './profileDifferences';

export interface ProfileComparisonProps {
  readonly result: SbcImport;
  readonly onOpen: (id: string) => void;
}

/** More can't be compared by eye; the table of profiles lists them all. */
const DRAWN_PROFILES = 40;

export function ProfileComparison({ result, onOpen }: ProfileComparisonProps) {
  const t = useT().sbcUi.media;
  const [mode, setMode] = useState<'diff' | 'all'>('diff');
  const { profiles, keys } = useMemo(() => profileDifferences(result), [result]);
  const settings = useMemo(() => profileSettings(profiles), [profiles]);
  // Only the drawing is cut. Differences are found over all profiles, so a setting may count as
  // differing although the columns drawn here agree.
  const compared = profiles.slice(0, DRAWN_PROFILES);
  const differing = new Set(keys);
  // Goes by `keys` and not by `differs`, because `keys` leaves out settings that are masked in the
  // first profile. In the mode 'all' such a row can still be marked as differing.
  const shown = mode === 'all' ? settings : settings.filter(({ key }) => differing.has(key));

  const modes = profiles.length > 0 && (
    <Segmented
      label={t.profiles}
      value={mode}
      onChange={setMode}
      options={[
        { value: 'diff', label: `${t.onlyDiff} ${keys.length}` },
        { value: 'all', label: t.allColumns },
      ]}
    />
  );
  // `cells` follows the order of all profiles, and `compared` is cut from the front, so a place in
  // one fits the other. `|| undefined` removes the attribute, where `false` would be written out
  // as "false".
  return (
    <div>
      <CardHeader title={t.profiles} subtitle={t.profilesHint} actions={modes} />
      {profiles.length === 0 ? (
        <p className="muted">{t.noProfiles}</p>
      ) : (
        <TableFrame label={t.profiles} className={styles.frame}>
          <Table className={styles.comparison}>
            <thead>
              <tr>
                <th>
                  <span className="eyebrow">{t.setting}</span>
                </th>
                {compared.map(({ id, name }) => (
                  <th key={id}>
                    <button type="button" className={styles.profile} onClick={() => onOpen(id)}>
                      {name}
                    </button>
                  </th>
                ))}
              </tr>
            </thead>
            <tbody>
              {shown.slice(0, DRAWN_COLUMNS).map(({ key, cells, differs }) => (
                <tr key={key} data-differs={(mode === 'all' && differs) || undefined}>
                  <th scope="row" className={styles.setting}>
                    {key}
                  </th>
                  {compared.map(({ id }, place) => (
                    <td key={id}>
                      <FieldValue f={cells[place]} compact />
                    </td>
                  ))}
                </tr>
              ))}
            </tbody>
          </Table>
        </TableFrame>
      )}
      <ShownOf label={t.profiles} shown={DRAWN_PROFILES} total={profiles.length} />
      <ShownOf label={t.setting} shown={DRAWN_COLUMNS} total={shown.length} />
    </div>
  );
}
