/*
 * Holds the form for a simulated call: the number, the moment and what happens at a queue. It has
 * no state of its own; each control sends the fields that it changes to the owner, which merges
 * them and passes the new scenario back. The list of entries sits in a memoized component, apart
 * from the rest, because it can be long.
 */
import { Clock, FlaskConical, RotateCcw } from 'lucide-react';
import { memo } from 'react';
import { indexBy } from '../../../core/collections';
import { Button } from '../../shell/kit/controls/Button';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { DateInput } from '../../shell/kit/fields/DateInput';
import { Field } from '../../shell/kit/fields/Field';
import { Select } from '../../shell/kit/fields/Select';
import { Card } from '../../shell/kit/layout/cards/Card';
import { CardHeader } from '../../shell/kit/layout/cards/CardHeader';
import { useT } from '../../shell/language/useT';
import type { EntryPoint } from './engine/record';
import styles from './ScenarioCard.module.css';
import { QUEUE_OUTCOMES, type Scenario, toLocalInput } from './scenario';

interface ScenarioCardProps {
  /**
   * May hold several entries with the same id; the select offers one of them.
   */
  readonly entries: readonly EntryPoint[];
  /**
   * The moment is kept as the text of a local date and time input, which is why the button for the
   * present converts the date with `toLocalInput`.
   */
  readonly scenario: Scenario;
  /**
   * Takes just the changed fields. Those that must change together, such as a new moment and the
   * emptied keys, go in one call, so that no call is played with the new moment and the old keys.
   * A new queue outcome is sent alone and leaves the chosen keys in place.
   */
  readonly onChange: (changes: Partial<Scenario>) => void;
}

/** Another number or moment clears the keys: it can lead to other menus than they were meant for. */
export function ScenarioCard({ entries, scenario, onChange }: ScenarioCardProps) {
  // The locale goes to the date input, so that it can follow the language of the page and not that
  // of the browser.
  const { viz, locale } = useT();
  const texts = viz.sim;
  return (
    <Card className={styles.card}>
      <CardHeader icon={FlaskConical} title={texts.scenario} />
      <div className={styles.fields}>
        <Field label={texts.dialled}>
          <EntrySelect entries={entries} entry={scenario.entry} onChange={onChange} />
        </Field>
        <Field label={texts.moment} hint={texts.momentHint}>
          <DateInput
            type="datetime-local"
            lang={locale}
            value={scenario.moment}
            onChange={(moment) => onChange({ moment, keys: [] })}
          />
        </Field>
        <div>
          <p className={styles.label}>{texts.whenQueue}</p>
          <Segmented
            className={styles.outcomes}
            label={texts.whenQueue}
            value={scenario.outcome}
            options={QUEUE_OUTCOMES.map((value) => ({ value, label: texts[value] }))}
            onChange={(outcome) => onChange({ outcome })}
          />
        </div>
        <div className={styles.actions}>
          <Button
            variant="secondary"
            size="sm"
            onClick={() => onChange({ moment: toLocalInput(new Date()), keys: [] })}
          >
            <Clock />
            {texts.now}
          </Button>
          <Button
            variant="ghost"
            size="sm"
            disabled={scenario.keys.length === 0}
            onClick={() => onChange({ keys: [] })}
          >
            <RotateCcw />
            {texts.clearKeys}
          </Button>
        </div>
      </div>
    </Card>
  );
}

// A large tenant has hundreds of entries, which a key of a menu need not draw again.
const EntrySelect = memo(
  ({ entries, entry, onChange }: Omit<ScenarioCardProps, 'scenario'> & Pick<Scenario, 'entry'>) => {
    // Of two accounts with one number, only the first can be reached.
    const reachable = [...indexBy(entries, ({ id }) => id).values()];
    // The id is the value and the label is for reading, so entries with equal labels can still be
    // told apart.
    const options = reachable.map(({ id, label, sub }) => ({ value: id, label: `${label} · ${sub}` }));
    // The memo works as long as `entries`, `entry` and `onChange` stay the same objects. That is
    // why this part gets the entry and not the whole scenario, which is new after each key.
    return <Select value={entry} options={options} onChange={(chosen) => onChange({ entry: chosen, keys: [] })} />;
  },
);
