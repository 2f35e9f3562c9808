/*
 * Lays out the phone numbers of a snapshot: two cards above a searchable table. The split, the
 * locations and the search come from one cached model, while the total is the length of the
 * snapshot's own list.
 */
import type { Snapshot } from '../../../snapshot/record';
import { LocationsCard } from './LocationsCard';
import styles from './NumbersTab.module.css';
import { NumberTable } from './NumberTable';
import { numberListOf } from './numberList';
import { PlanCard } from './PlanCard';

export function NumbersTab({ snapshot }: { readonly snapshot: Snapshot }) {
  const { split, locations, search } = numberListOf(snapshot);
  return (
    <>
      <div className={styles.cards}>
        <PlanCard split={split} total={snapshot.phoneNumbers.length} />
        <LocationsCard locations={locations} />
      </div>
      <NumberTable search={search} />
    </>
  );
}
