/*
 * Lists the rules a queue has for callers who are not answered: after a timeout, on overflow, and
 * when no agent is available. Each rule is drawn only if it is set, and a single line of text
 * takes their place when none is. The words for the outcome come from the snapshot helpers, and
 * small drawings show the size of the timeout and of the overflow threshold.
 */
import { Clock, Layers, type LucideIcon, UserX } from 'lucide-react';
import type { ReactNode } from 'react';
import { capitalised } from '../../../core/text';
import { compactSeconds } from '../../../models/duration';
import { isSet, type QueueRule, ruleOutcome } from '../../../snapshot/queueRules';
import type { CallQueue } from '../../../snapshot/record';
import { ruleEndText, standsForNoName } from '../../../snapshot/targetText';
import { Meter } from '../../shell/kit/figures/Meter';
import { IconChip } from '../../shell/kit/layout/IconChip';
import { useT } from '../../shell/language/useT';
import styles from './QueueRules.module.css';

/**
 * The seconds at which the waiting bar is full. The scale below it is derived from this too, with
 * marks at 0, 300 and 600.
 */
const FULL_BAR_SECONDS = 600;
/**
 * Caps the drawing, not the rule: a threshold of 200 gives 40 dots, while the title still receives
 * 200.
 */
const MOST_DOTS = 40;

/** What becomes of a caller whom no agent answers. */
export function QueueRules({ queue }: { readonly queue: CallQueue }) {
  const { customer, logic } = useT();
  const { timeoutSeconds, overflowThreshold } = queue;
  const hasNoAgentRule = isSet(queue, 'noAgent');
  // Compares with undefined because 0 is a value that counts as set. A timeout of 0 gets its rule,
  // and a threshold of 0 gets its rule without dots.
  if (timeoutSeconds === undefined && overflowThreshold === undefined && !hasNoAgentRule) {
    return <p className={styles.none}>{customer.noRules}</p>;
  }
  // The name of a forward's target must keep its own spelling, so it is returned as it is. Other
  // outcomes, and texts that merely stand in for a missing name, are ordinary words and get a
  // capital.
  const actionOf = (rule: QueueRule) => {
    const text = ruleEndText(queue, rule, logic);
    const isName = ruleOutcome(queue, rule) === 'Forward' && !standsForNoName(text, logic);
    return isName ? text : capitalised(text);
  };
  return (
    <div className={styles.rules}>
      {timeoutSeconds !== undefined && (
        <Rule icon={Clock} title={customer.timeoutAfter(timeoutSeconds)} action={actionOf('timeout')}>
          <WaitingTime seconds={timeoutSeconds} />
        </Rule>
      )}
      {overflowThreshold !== undefined && (
        <Rule icon={Layers} title={customer.overflowFrom(overflowThreshold)} action={actionOf('overflow')}>
          {overflowThreshold > 0 && <WaitingCallers count={overflowThreshold} />}
        </Rule>
      )}
      {hasNoAgentRule && <Rule icon={UserX} title={customer.noAgentsAvailable} action={actionOf('noAgent')} />}
    </div>
  );
}

interface RuleProps {
  readonly icon: LucideIcon;
  readonly title: string;
  readonly action: string;
  readonly children?: ReactNode;
}

export function Rule({ icon, title, action, children }: RuleProps) {
  return (
    <div className={styles.rule}>
      <div className={styles.heading}>
        <IconChip icon={icon} size="sm" />
        <h4 className={styles.title}>{title}</h4>
        <span className={styles.action}>→ {action}</span>
      </div>
      {children}
    </div>
  );
}

/**
 * Hidden from screen readers, since the title of the rule is already made from the same seconds.
 */
function WaitingTime({ seconds }: { readonly seconds: number }) {
  return (
    <div aria-hidden>
      <Meter value={seconds} max={FULL_BAR_SECONDS} tone="accent" />
      <div className={styles.scale}>
        {[0, FULL_BAR_SECONDS / 2, FULL_BAR_SECONDS].map((mark) => (
          <span key={mark}>{compactSeconds(mark)}</span>
        ))}
      </div>
    </div>
  );
}

function WaitingCallers({ count }: { readonly count: number }) {
  // Each delay doubles as its dot's React key, which works because every index gives another one:
  // a count of 3 yields 0s, 0.02s and 0.04s.
  const delays = Array.from({ length: Math.min(count, MOST_DOTS) }, (_, index) => `${index * 0.02}s`);
  return (
    <div className={styles.callers}>
      {delays.map((animationDelay) => (
        <span key={animationDelay} style={{ animationDelay }} />
      ))}
    </div>
  );
}
