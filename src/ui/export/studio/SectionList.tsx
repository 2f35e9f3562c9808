/*
 * Lists all report sections with a tick box, the chosen ones first in the order of the report and
 * the others after them in their standard order. `form.sections` holds both the choice and the
 * order: ticking, moving and selecting all each build a new array and pass it on through `choose`.
 */
import { ArrowDown, ArrowUp } from 'lucide-react';
import { twoDigits } from '../../../core/clock';
import { L } from '../../../core/messages/logic';
import { ALL_SECTIONS, type ReportSection } from '../../../core/settings/reportOptions';
import { Button } from '../../shell/kit/controls/Button';
import { TickBox } from '../../shell/kit/controls/TickBox';
import { useT } from '../../shell/language/useT';
import { type FormProps, swapped } from './form';
import { Group } from './Group';
import styles from './SectionList.module.css';

/** The summary is the report's first section. */
const FIRST_NUMBER = 2;

/**
 * `as const` keeps the steps as the literal -1 and 1 that `swapped` accepts, and the tips as keys
 * of the texts.
 */
const MOVES = [
  { step: -1, tip: 'up', icon: ArrowUp },
  { step: 1, tip: 'down', icon: ArrowDown },
] as const;

export function SectionList({ form, onChange, reorder }: FormProps & { readonly reorder: boolean }) {
  const t = useT().reports.pdf;
  const { sections } = form;
  // Section names follow the language of the report, while the other texts follow that of the app.
  const names = L(form.reportLanguage).sections;
  const left = ALL_SECTIONS.filter((section) => !sections.includes(section));
  const choose = (chosen: readonly ReportSection[]) => onChange({ ...form, sections: chosen });
  // A newly ticked section goes to the end, so unticking and ticking again loses its old place.
  const toggle = (section: ReportSection) =>
    choose(sections.includes(section) ? sections.filter((other) => other !== section) : [...sections, section]);

  // Selecting all puts `ALL_SECTIONS` in place of the current list, so an order made by hand is
  // lost.
  const selectAll = (
    <button type="button" className={styles.link} onClick={() => choose(left.length > 0 ? ALL_SECTIONS : [])}>
      {left.length > 0 ? t.selectAll : t.selectNone}
    </button>
  );

  // One list, so that a box keeps the focus when it moves between the chosen and the others.
  return (
    <Group title={t.sections} action={selectAll} hint={reorder ? t.sectionsHint : undefined}>
      <ul className={styles.list}>
        {[...sections, ...left].map((section, index) => {
          // The chosen sections lead the joined list, so the position alone tells them apart. With
          // three chosen, indexes 0 to 2 get the numbers 2 to 4 and the rest get none.
          const chosen = index < sections.length;
          // A missing neighbour marks either end, as `sections[-1]` and
          // `sections[sections.length]` are undefined. The click handler repeats that test because
          // `aria-disabled` does not stop a click.
          return (
            <li key={section} className={chosen ? styles.chosen : styles.left}>
              {chosen && <span className={styles.number}>{twoDigits(index + FIRST_NUMBER)}</span>}
              <SectionCheck label={names[section]} checked={chosen} onToggle={() => toggle(section)} />
              {chosen &&
                reorder &&
                MOVES.map(({ step, tip, icon: Icon }) => (
                  <Button
                    key={tip}
                    icon
                    variant="ghost"
                    size="sm"
                    tip={t[tip]}
                    // Not `disabled`, which would drop the focus when the section arrives at the end.
                    aria-disabled={!sections[index + step]}
                    onClick={() => sections[index + step] && choose(swapped(sections, index, step))}
                  >
                    <Icon />
                  </Button>
                ))}
            </li>
          );
        })}
      </ul>
    </Group>
  );
}

export interface SectionCheckProps {
  readonly label: string;
  readonly checked: boolean;
  readonly onToggle: () => void;
}

export function SectionCheck({ label, checked, onToggle }: SectionCheckProps) {
  return (
    <button type="button" className={styles.check} aria-pressed={checked} onClick={onToggle}>
      <TickBox checked={checked} />
      {label}
    </button>
  );
}
