/*
 * Shows the findings of one export beside its report. The panel loads the snapshot from the
 * entry's `jsonPath` and moves from placeholders to either the findings or a message that the data
 * was not found. The figures are derived from the history entry, while the checks and the
 * collection failures come from the snapshot. The compare footer needs only the history, so it
 * does not wait for the snapshot.
 */
import { Info, ShieldCheck, TriangleAlert } from 'lucide-react';
import { useId } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import { classes } from '../../../core/text';
import { collectorFailures } from '../../../snapshot/collectorNames';
import { knownCounts } from '../../../snapshot/counts';
import type { Snapshot } from '../../../snapshot/record';
import { useSnapshot } from '../../shell/boot/useSnapshot';
import { Notice } from '../../shell/kit/layout/Notice';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { previousExport } from '../../shell/store/history';
import { useStore } from '../../shell/store/useStore';
import { CompareButton } from '../../workspace/actions/CompareButton';
import { HealthList } from '../../workspace/health/HealthList';
import { ScoreSummary } from '../../workspace/health/ScoreSummary';
import styles from './InsightsPanel.module.css';

const RING_SIZE = 104;
/**
 * Each width is also the React key of its bar, so the values must stay different from one another.
 */
const PLACEHOLDER_WIDTHS = ['100%', '86%', '94%', '72%', '90%'];

/**
 * Pairs a caption key of the insights texts with a key of the known counts: the caption "Free"
 * stands above the `unassignedNumbers` count. `as const` keeps the literal names, which lets the
 * compiler check both lookups in `Findings`.
 */
const FIGURES = [
  ['numbers', 'phoneNumbers'],
  ['free', 'unassignedNumbers'],
  ['sbcs', 'gateways'],
  ['addresses', 'civicAddresses'],
] as const;

interface EntryProps {
  readonly entry: HistoryEntry;
}

export function InsightsPanel({ entry }: EntryProps) {
  const t = useT().reports.insights;
  // Ties the panel to its heading for assistive technology, with an id that stays unique on the
  // page.
  const titleId = useId();
  // Placeholders depend on `loading` alone, so they can stand above findings that are already
  // there. The message about missing data waits until loading has ended, which keeps it from
  // flashing up at the start.
  const { snapshot, loading } = useSnapshot(entry.jsonPath);
  return (
    <aside className={styles.panel} aria-labelledby={titleId}>
      <h2 id={titleId} className={styles.header}>
        <ShieldCheck size={16} className="faint" />
        {t.title}
      </h2>
      <div className={styles.body} aria-busy={loading}>
        {loading && <Placeholders />}
        {snapshot ? <Findings entry={entry} snapshot={snapshot} /> : !loading && <p className="muted">{t.noJson}</p>}
      </div>
      <CompareFooter entry={entry} />
    </aside>
  );
}

/**
 * A square and five bars hold the room of the score and the lists until the snapshot is there.
 */
function Placeholders() {
  return (
    <>
      <div className={styles.disc}>
        <Skeleton height={RING_SIZE} width={RING_SIZE} />
      </div>
      {PLACEHOLDER_WIDTHS.map((width) => (
        <Skeleton key={width} height={24} width={width} />
      ))}
    </>
  );
}

function Findings({ entry, snapshot: { healthChecks, errors } }: EntryProps & { readonly snapshot: Snapshot }) {
  const { reports, lang } = useT();
  const t = reports.insights;
  // Taken from the entry and not from the snapshot that is also at hand.
  const counts = knownCounts(entry);
  // Names the failed parts in the user's language. The name serves as the key in the list below,
  // and without failures the whole notice is left out.
  const failures = collectorFailures(errors, lang);
  return (
    <>
      <ScoreSummary checks={healthChecks} />
      <dl className={styles.figures}>
        {FIGURES.map(([caption, count]) => (
          <div key={count}>
            <dt>{t[caption]}</dt>
            <dd className="nums">{formatNumber(counts[count])}</dd>
          </div>
        ))}
      </dl>
      {failures.length > 0 && (
        <Notice tone="warn" icon={TriangleAlert} title={t.incomplete}>
          {failures.map(({ name, error }) => (
            <p key={name} className={styles.failure} data-tip={error}>
              <b>{name}</b> — {error}
            </p>
          ))}
        </Notice>
      )}
      <section>
        <h3 className={classes('eyebrow', styles.heading)}>{t.checks}</h3>
        {healthChecks.length > 0 ? (
          <HealthList compact checks={healthChecks} errors={errors} />
        ) : (
          <Notice icon={Info}>{t.noChecks}</Notice>
        )}
      </section>
    </>
  );
}

function CompareFooter({ entry }: EntryProps) {
  const t = useT().reports.insights;
  const history = useStore((state) => state.history);
  // The older export to compare with, looked up in the full history. Without one there is nothing
  // to compare, and the footer disappears together with its button.
  const previous = previousExport(entry, history);
  if (!previous) return null;
  return (
    <div className={styles.footer}>
      <CompareButton older={previous} newer={entry}>
        {t.compare}
      </CompareButton>
    </div>
  );
}
