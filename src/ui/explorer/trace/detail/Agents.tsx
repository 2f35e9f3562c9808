/*
 * Lists the agents of a queue as chips that lead to the agent's own detail. Long lists start cut
 * off at AGENTS_SHOWN, with a last chip that opens and closes the rest.
 */
import { useState } from 'react';
import { agentInitials } from '../../../../markup/initials';
import type { TraceEdge } from '../../../../models/trace/pack/record';
import { AGENTS_SHOWN } from '../../../../models/trace/routeView';
import { count } from '../../../../models/trace/texts';
import { Chip } from '../../../shell/kit/controls/Chip';
import styles from './Agents.module.css';
import type { RouteProps } from './routeProps';

/** The agents of a queue, given by the edges to them. */
export function Agents({ ix, edges, t, onPick }: RouteProps & { readonly edges: readonly TraceEdge[] }) {
  // Not reset when other edges arrive: the choice lasts as long as the component stays mounted.
  const [all, setAll] = useState(false);
  return (
    <div className={styles.agents}>
      <p className="eyebrow">{count(t.agents, edges.length)}</p>
      {(all ? edges : edges.slice(0, AGENTS_SHOWN)).map(({ to, off }, place) => {
        // An edge holds only a reference, so the name comes from the index; a reference without a
        // node draws no chip. The heading and the '+' chip count edges: with 5 more than
        // AGENTS_SHOWN it reads '+5'.
        const person = ix.byRef.get(to);
        if (!person) return null;
        return (
          <Chip key={place} className={styles.agent} data-off={off} data-tip={person.sub} onClick={() => onPick(to)}>
            <span className={styles.disc} aria-hidden>
              {agentInitials(person.label)}
            </span>
            <span className="truncate">{person.label}</span>
            {off && <small>{t.signedOut}</small>}
          </Chip>
        );
      })}
      {edges.length > AGENTS_SHOWN && (
        <Chip aria-expanded={all} onClick={() => setAll(!all)}>
          {all ? t.collapse : `+${edges.length - AGENTS_SHOWN}`}
        </Chip>
      )}
    </div>
  );
}
