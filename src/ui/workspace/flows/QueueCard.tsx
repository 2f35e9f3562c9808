/*
 * Draws the card of one queue: its routing and language, badges for the options that are switched
 * on, its agents, and the rules for callers who are not answered. Everything comes from the queue
 * record itself, so unlike an attendant's card it needs no snapshot.
 */
import { goesByPresence } from '../../../snapshot/queuePresence';
import type { CallQueue, QueueAgent } from '../../../snapshot/record';
import { routingName } from '../../explorer/graph/callGraph';
import { staggerDelay } from '../../shell/appearance/motion';
import { initials } from '../../shell/kit/brand/avatarLook';
import { Badge } from '../../shell/kit/figures/Badge';
import { useT } from '../../shell/language/useT';
import styles from './QueueCard.module.css';
import { QueueRules } from './QueueRules';
import { CardSection, VoiceAppCard } from './VoiceAppCard';

export function QueueCard({ q }: { readonly q: CallQueue }) {
  const { customer, lang } = useT();
  // Each entry is either a badge text or a falsy value. The falsy ones pass through the map below
  // unchanged and React draws nothing for them. The text is also the badge's key, so the texts
  // have to differ from one another.
  const flags = [
    goesByPresence(q) && customer.presence,
    q.conferenceMode && customer.conference,
    q.allowOptOut && customer.optOut,
  ];
  return (
    <VoiceAppCard
      mark="CQ"
      name={q.name}
      facts={[routingName(q, lang), q.languageId]}
      badges={flags.map((flag) => flag && <Badge key={flag}>{flag}</Badge>)}
      className={styles.sections}
    >
      <CardSection title={customer.agents(q.agents.length)}>
        {q.agents.length > 0 ? (
          <ul className={styles.agents}>
            {q.agents.map((agent, index) => (
              <AgentChip key={index} agent={agent} index={index} />
            ))}
          </ul>
        ) : (
          <Badge tone="fail">{customer.noAgents}</Badge>
        )}
      </CardSection>
      <CardSection title={customer.rules}>
        <QueueRules queue={q} />
      </CardSection>
    </VoiceAppCard>
  );
}

/**
 * Only an optIn of exactly false marks the agent as signed out; a missing value leaves the chip
 * unmarked.
 */
function AgentChip({ agent, index }: { readonly agent: QueueAgent; readonly index: number }) {
  const { customer } = useT();
  // Uses || so that an empty string also moves on to the next choice. The initials are made from
  // the same result, and so always fit the name beside them.
  const name = agent.displayName || agent.userPrincipalName || customer.unknownAgent;
  return (
    <li
      className={styles.agent}
      data-tip={agent.userPrincipalName || undefined}
      style={{ animationDelay: `${staggerDelay(index, 0.03)}s` }}
    >
      <span className={styles.initials} aria-hidden>
        {initials(name)}
      </span>
      <span className={styles.name}>{name}</span>
      {agent.optIn === false && <small className={styles.signedOut}>{customer.signedOut}</small>}
    </li>
  );
}
