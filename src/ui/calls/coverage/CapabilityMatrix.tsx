/*
 * Shows a call analysis's capabilities as a grid of tiles, each with a name, a coloured badge for
 * its state and a line of detail. The state picks the badge's tone and icon from one table, and
 * the texts come from the current call texts. Details are built from a code and its arguments,
 * which are first prepared for the given time zone.
 */
import {
  Ban,
  CircleCheck,
  CircleHelp,
  CircleMinus,
  CircleX,
  type LucideIcon,
  ShieldAlert,
  TriangleAlert,
} from 'lucide-react';
import type { CallAnalysis } from '../../../calls/journeys/analysis/analyze';
import type { CallTexts } from '../../../calls/texts/callTexts';
import { codedText } from '../../../calls/texts/codedText';
import { zoneArgs } from '../../../calls/texts/times';
import { Badge } from '../../shell/kit/figures/Badge';
import type { Tone } from '../../shell/kit/tone';
import { entrance } from '../display/entrance';
import { useCallText } from '../display/useCallText';
import styles from './CapabilityMatrix.module.css';

/**
 * Keyed by the states that have a text, so a state added there does not compile until it has a
 * tone and icon here. Several states share a tone, so the icon and the text have to tell them
 * apart.
 */
export const CAP_TONE: Readonly<
  Record<keyof CallTexts['capability']['states'], { readonly tone: Tone; readonly icon: LucideIcon }>
> = {
  available: { tone: 'ok', icon: CircleCheck },
  partial: { tone: 'warn', icon: TriangleAlert },
  missing: { tone: 'fail', icon: CircleX },
  'not-applicable': { tone: 'neutral', icon: CircleMinus },
  'not-checked': { tone: 'neutral', icon: CircleHelp },
  'access-denied': { tone: 'fail', icon: ShieldAlert },
  stale: { tone: 'warn', icon: TriangleAlert },
  'not-configured': { tone: 'neutral', icon: Ban },
  required: { tone: 'warn', icon: ShieldAlert },
  'not-required': { tone: 'ok', icon: CircleCheck },
};

export interface CapabilityMatrixProps {
  readonly analysis: Pick<CallAnalysis, 'capability'>;
  readonly zone: string;
}

export function CapabilityMatrix({ analysis, zone }: CapabilityMatrixProps) {
  const { capability: texts } = useCallText();
  return (
    <div className={styles.matrix}>
      <ul className={styles.tiles}>
        {analysis.capability.map(({ key, state, detail, args }, place) => {
          // Renamed with a capital, because JSX takes a lower-case tag for a built-in element.
          const { tone, icon: Icon } = CAP_TONE[state];
          return (
            <li key={key} className={styles.tile} style={entrance(place, 0.03)}>
              <div className={styles.head}>
                <b>{texts.keys[key]}</b>
                <Badge tone={tone}>
                  <Icon />
                  {texts.states[state]}
                </Badge>
              </div>
              <p className={styles.detail}>{codedText(texts.detail, detail, zoneArgs(args, zone))}</p>
            </li>
          );
        })}
      </ul>
    </div>
  );
}
