/*
 * Draws one period of an attendant's call flow: the spoken texts first, then the menu with the
 * place each key leads to. The attendant and the snapshot are passed down untouched until each
 * option is resolved against them, once for its queue and once for its fault. The results go to a
 * destination row that only words and colours them. A missing flow is stated as not configured,
 * and is thus kept apart from a flow that has no menu.
 */
import { MessageSquareText, Users } from 'lucide-react';
import { L } from '../../../core/messages/logic';
import { directorySearchOf } from '../../../snapshot/callFlows';
import { codeText } from '../../../snapshot/codeText';
import type { AutoAttendant, CallFlow, CallQueue, MenuOption, Snapshot } from '../../../snapshot/record';
import { staggerDelay } from '../../shell/appearance/motion';
import { Kbd } from '../../shell/kit/controls/Kbd';
import { useLang } from '../../shell/language/useLang';
import { useT } from '../../shell/language/useT';
import { faultOf, queueOf } from './attendantFlows';
import styles from './CallFlowView.module.css';
import { describeOption } from './describeOption';
import { DEST_STYLE, type FlowPeriod, PERIOD_TONE } from './flowLook';
import { menuKeyLabel } from './keyLabel';

interface CallFlowViewProps {
  readonly title: string;
  readonly remark?: string;
  readonly tone: FlowPeriod;
  /**
   * Undefined is a valid value: the title and remark are still drawn, with the text for a period
   * that is not configured below them.
   */
  readonly flow: CallFlow | undefined;
  readonly attendant: AutoAttendant;
  readonly snapshot: Snapshot;
}

/** What a caller hears in one period, and where each key leads. */
export function CallFlowView({ title, remark, tone, flow, attendant, snapshot }: CallFlowViewProps) {
  const texts = useT().viz.flow;
  return (
    <div className={styles.flow}>
      <h4 className={styles.title}>
        <span className={styles.dot} style={{ background: PERIOD_TONE[tone] }} />
        {title}
      </h4>
      {remark && <p className="faint">{remark}</p>}
      {flow ? (
        <>
          <Spoken label={texts.greeting} text={flow.greeting} />
          <Spoken label={texts.menu} text={flow.menuPrompt} />
          <Options flow={flow} attendant={attendant} snapshot={snapshot} />
        </>
      ) : (
        <i className="faint">{texts.notConfigured}</i>
      )}
    </div>
  );
}

/**
 * Text that is missing or only spaces draws nothing, so no label is left standing without words.
 * Other text is shown as it is, untrimmed.
 */
function Spoken({ label, text }: { readonly label: string; readonly text: string | undefined }) {
  if (!text?.trim()) return null;
  return (
    <div className={styles.spoken}>
      <MessageSquareText size={14} />
      <p>
        <span className={styles.spokenLabel}>{label}</span>
        <i>“{text}”</i>
      </p>
    </div>
  );
}

interface OptionsProps {
  readonly flow: CallFlow;
  readonly attendant: AutoAttendant;
  readonly snapshot: Snapshot;
}

function Options({ flow, attendant, snapshot }: OptionsProps) {
  const { viz, logic, lang } = useT();
  const texts = viz.flow;
  // Directory search is not among the menu options, so it is asked for separately and gets a row
  // of its own after them. A flow with search but no options therefore still shows a list; the
  // text for no menu needs both to be absent.
  const search = directorySearchOf(flow);
  if (flow.menuOptions.length === 0 && !search) return <p className="faint">{texts.noMenu}</p>;
  return (
    <ul className={styles.options}>
      {flow.menuOptions.map((option, index) => (
        <li key={index} className={styles.option} style={{ animationDelay: `${staggerDelay(index, 0.05)}s` }}>
          <Kbd>{menuKeyLabel(option.dtmfResponse, texts)}</Kbd>
          <Destination
            option={option}
            queue={queueOf(option, attendant, snapshot)}
            fault={faultOf(option, attendant, snapshot, lang)}
          />
        </li>
      ))}
      {search && (
        <li className={styles.option}>
          <Kbd>…</Kbd>
          <span className="muted">{logic.flow.directorySub[search]}</span>
        </li>
      )}
    </ul>
  );
}

/**
 * The queue and the fault exclude each other: queueOf needs the option to have a target, and
 * faultOf answers only when it has none. Both may be undefined, as for a target that is not a
 * queue.
 */
interface DestinationProps {
  readonly option: MenuOption;
  readonly queue: CallQueue | undefined;
  readonly fault: string | undefined;
}

function Destination({ option, queue, fault }: DestinationProps) {
  const texts = useT().viz.flow;
  const logic = L(useLang());
  const { text, kind } = describeOption(option, texts);
  // The icon is taken out so that the rest of the entry can serve as the pill's inline style. It
  // is renamed with a capital because JSX reads a lowercase tag as an HTML element.
  const { icon: Icon, ...colours } = DEST_STYLE[kind];
  // Undefined and empty mean different things below: without a queue no line about agents is
  // drawn, while a queue with an empty list draws the warning that it has no agents. An empty
  // display name falls back to the user principal name.
  const agents = queue?.agents.map(({ displayName, userPrincipalName }) => displayName || userPrincipalName);
  return (
    <div className={styles.destination}>
      <span className={styles.pill} style={colours}>
        <Icon size={13} />
        <span>{text}</span>
      </span>
      {option.destinationKind && <small className={styles.kind}>{codeText(option.destinationKind, logic)}</small>}
      {option.voiceResponses.length > 0 && (
        <p className={styles.note}>{texts.speech(option.voiceResponses.join('”, “'))}</p>
      )}
      {fault && (
        <p className={styles.note} data-tone="warn">
          {fault}
        </p>
      )}
      {agents && (
        <p className={styles.note} data-tone={agents.length === 0 ? 'warn' : undefined}>
          <Users size={13} />
          {agents.length === 0 ? texts.noAgents : agents.filter(Boolean).join(', ')}
        </p>
      )}
    </div>
  );
}
