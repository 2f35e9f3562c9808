/*
 * Shows what the comparison with the configuration found, followed by buttons that open the voice
 * apps concerned. The signals arrive already compared and masked; here they only get a tone and a
 * wording, with their arguments adapted to the chosen zone. The buttons depend on the journey's
 * voice apps and not on the signals, so either part can be there without the other.
 */
import { Search, Settings2, Shield } from 'lucide-react';
import type { ConfigSignal } from '../../../../calls/journeys/explanation/crossCheck';
import type { VoiceAppRef } from '../../../../calls/journeys/legs/record';
import { appLabel } from '../../../../calls/journeys/routes/appLabel';
import { codedText } from '../../../../calls/texts/codedText';
import { zoneArgs } from '../../../../calls/texts/times';
import { Button } from '../../../shell/kit/controls/Button';
import type { Tone } from '../../../shell/kit/tone';
import { usePages } from '../../display/paging';
import { useCallText } from '../../display/useCallText';
import { Section } from '../Section';
import styles from './sections.module.css';

/**
 * Codes without an entry fall back to the neutral tone where the list item is drawn.
 */
const SIGNAL_TONE: Readonly<Partial<Record<ConfigSignal['code'], Tone>>> = {
  consistent: 'ok',
  'not-in-config': 'warn',
  'snapshot-after-call': 'warn',
};

interface ConfigSignalsProps {
  readonly signals: readonly ConfigSignal[];
  readonly voiceApps: readonly VoiceAppRef[];
  readonly zone: string;
  /**
   * Gets the kind and the reference joined by a colon, so a kind "a" with reference "b" arrives as
   * "a:b". Whoever handles it has to split it in the same way.
   */
  readonly onShowConfig?: (reference: string) => void;
}

export function ConfigSignals({ signals, voiceApps, zone, onShowConfig }: ConfigSignalsProps) {
  const { detail, configSignal } = useCallText();
  // Only the signals are paged. Their place in the list serves as the key, since two signals may
  // share a code.
  const [shown, more] = usePages(signals);
  // An app without a configuration reference has nothing to open and gets no button. If none is
  // left, or no handler was given, the whole row of buttons is dropped.
  const configured = voiceApps.filter((app) => app.configRef);
  return (
    <>
      <Section title={detail.config} icon={Settings2} note={detail.configNote}>
        <ul className={styles.list}>
          {[...shown.entries()].map(([place, { code, args }]) => (
            <li key={place} className={styles.signal} data-tone={SIGNAL_TONE[code] ?? 'neutral'}>
              <Shield size={14} />
              {codedText(configSignal, code, zoneArgs(args, zone))}
            </li>
          ))}
        </ul>
        {more}
      </Section>
      {onShowConfig && configured.length > 0 && (
        <div className={styles.links}>
          {[...configured.entries()].map(([place, app]) => (
            <Button
              key={place}
              variant="secondary"
              size="sm"
              tip={detail.openConfig}
              onClick={() => onShowConfig(`${app.configKind}:${app.configRef}`)}
            >
              <Search />
              <span className="truncate">{appLabel(app)}</span>
            </Button>
          ))}
        </div>
      )}
    </>
  );
}
