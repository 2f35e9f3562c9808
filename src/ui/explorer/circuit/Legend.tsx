/*
 * Explains the colors of the call flow in two groups, first the periods and then the destinations,
 * with the attention mark at the end. Colors come from the shared tables `TONE` and `CF_KIND`
 * where these have them, so a change there shows up here as well.
 */
import { useT } from '../../shell/language/useT';
import { hue, type Look } from '../graph/kinds';
import { CF_KIND, TONE } from './blockLook';
import styles from './Legend.module.css';

export function Legend() {
  const { viz, logic } = useT();
  return (
    <div className={styles.legend}>
      <span className="eyebrow">{viz.circuit.legendWhen}</span>
      {(['open', 'closed', 'holiday'] as const).map((period) => (
        <Entry key={period} {...TONE[period]} label={logic.flow.periods[period]} />
      ))}
      <span className={styles.divider} />
      <span className="eyebrow">{viz.circuit.legendDest}</span>
      <Entry color={CF_KIND.cq.color} label={logic.flow.queue} />
      <Entry color={CF_KIND.external.color} label={viz.circuit.legendExternal} />
      <Entry color={CF_KIND.disconnect.color} label={logic.flow.hangUp} />
      <Entry color="--warn" label={viz.circuit.attention} />
    </div>
  );
}

/**
 * The icon is optional: the periods pass their whole look, while the other entries give a color
 * and a label and get a plain square.
 */
function Entry({ icon: Icon, color, label }: Pick<Look, 'color'> & Partial<Look> & { readonly label: string }) {
  return (
    <span className={styles.entry} style={hue(color)}>
      {Icon ? <Icon size={13} /> : <span className={styles.square} />}
      {label}
    </span>
  );
}
