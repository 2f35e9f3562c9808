/*
 * Shows the locations with the most phone numbers, each with a bar. The list must come sorted with
 * the largest first, since both the cut after eight and the scale of the bars rest on that.
 */
import { Users } from 'lucide-react';
import { staggerDelay } from '../../shell/appearance/motion';
import { Meter } from '../../shell/kit/figures/Meter';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import styles from './LocationsCard.module.css';
import type { LocationCount } from './numberList';

const LOCATIONS_SHOWN = 8;

export function LocationsCard({ locations }: { readonly locations: readonly LocationCount[] }) {
  const { customer } = useT();
  // The largest count sets the scale: with counts of 40 and 10, the second has a quarter of the
  // maximum. The 1 serves an empty list, for which no bar is drawn.
  const largest = locations[0]?.count ?? 1;
  return (
    <Card>
      <CardHeader icon={Users} title={customer.perLocation} />
      <ul className={styles.list}>
        {locations.slice(0, LOCATIONS_SHOWN).map(({ location, count }, position) => {
          // An empty location gets a readable name here, while the key below stays the raw value.
          const name = location || customer.noLocation;
          return (
            <li key={location}>
              <span className="truncate" data-tip={name}>
                {name}
              </span>
              <Meter value={count} max={largest} delay={staggerDelay(position, 0.05)} />
              <b className="nums">{formatNumber(count)}</b>
            </li>
          );
        })}
      </ul>
    </Card>
  );
}
