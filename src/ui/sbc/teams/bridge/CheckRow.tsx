/*
 * Shows one alignment check between a Teams gateway and the SBC as a list item. The check's id
 * selects its title and explanation in the current language, and its status selects the tone and
 * icon. Below that, the Teams values and the SBC values stand side by side, and a click on one
 * hands its object id to the caller.
 */
import type { AlignmentCheck, CheckValue } from '../../../../sbc/alignment/record';
import { ALIGN_TEXT } from '../../../../sbc/alignment/texts';
import { useT } from '../../../shell/language/useT';
import { FirstOf } from '../../FirstOf';
import { StatusPill } from '../../peers/StatusPill';
import { TONE } from '../../peers/statusTone';
import styles from './CheckRow.module.css';

interface CheckRowProps {
  readonly ck: AlignmentCheck;
  /**
   * Called with the objectId of a clicked value; a value without one is a disabled button.
   */
  readonly onOpen: (id: string) => void;
}

/**
 * The note is used for the 'proxies' check alone, where it is worded by missing().
 */
export function CheckRow({ ck: { id, status, teams, sbc, note }, onOpen }: CheckRowProps) {
  const { sbcUi, lang } = useT();
  const { checks, missing } = ALIGN_TEXT[lang];
  const { tone, icon: Icon } = TONE[status];
  return (
    <li className={styles.check} data-tone={tone}>
      <div className={styles.head}>
        <Icon size={16} />
        <h4>{checks[id].title}</h4>
        <StatusPill s={status} />
      </div>
      <p className={styles.why}>
        {checks[id].why}
        {id === 'proxies' && note && ` ${missing(note)}.`}
      </p>
      {teams.length + sbc.length > 0 && (
        <div className={styles.sides}>
          <Values title={sbcUi.teams.teamsSide} values={teams} onOpen={onOpen} />
          <Values title={sbcUi.teams.sbcSide} values={sbc} onOpen={onOpen} />
        </div>
      )}
    </li>
  );
}

interface ValuesProps extends Pick<CheckRowProps, 'onOpen'> {
  readonly title: string;
  readonly values: readonly CheckValue[];
}

/**
 * Renders a dash for an empty side. CheckRow leaves out both sides when neither has values, so a
 * dash means that the other side does have some.
 */
function Values({ title, values, onOpen }: ValuesProps) {
  return (
    <div>
      <p className="eyebrow">{title}</p>
      {values.length === 0 && <p className="faint">—</p>}
      <FirstOf items={values}>
        {({ field, value, objectId }, place) => (
          <button
            key={place}
            type="button"
            className={styles.value}
            disabled={!objectId}
            onClick={() => objectId && onOpen(objectId)}
          >
            <small className="truncate">{field}</small> <b className="mono">{value}</b>
          </button>
        )}
      </FirstOf>
    </div>
  );
}
