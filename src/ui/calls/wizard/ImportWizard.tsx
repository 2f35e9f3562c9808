/*
 * Leads through an import in three steps: pick a file, map its parts, see the outcome. useWizard
 * owns the stage and the actions; this component draws the stage's body, the footer that suits it
 * and the error, if there is one. The body goes through useFadeSwap, so a change of step is
 * animated, while the step list and the footer follow the stage directly. On the mapping step
 * waitsFor decides whether the import may start.
 */
import { CircleX, Upload } from 'lucide-react';
import { motion } from 'motion/react';
import { useId } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import { pageVariants } from '../../shell/appearance/motion';
import { useFadeSwap } from '../../shell/appearance/useFadeSwap';
import { Button } from '../../shell/kit/controls/Button';
import { Badge } from '../../shell/kit/figures/Badge';
import { bringIntoView, Notice } from '../../shell/kit/layout/Notice';
import { Sheet } from '../../shell/kit/overlays/Sheet';
import { useCallText } from '../display/useCallText';
import type { DatasetOutline } from '../worker/protocol';
import styles from './ImportWizard.module.css';
import { waitsFor } from './problems';
import { DoneStep } from './steps/DoneStep';
import { MapStep } from './steps/MapStep';
import { PickStep } from './steps/PickStep';
import { useWizard } from './useWizard';

export interface ImportWizardProps {
  readonly open: boolean;
  readonly onClose: () => void;
  readonly profile: CustomerProfile;
  /** The tab's zone, in which periods are shown and entered. */
  readonly zone: string;
  readonly mask: boolean;
  readonly onImported: (dataset: DatasetOutline) => void;
}

/**
 * The order gives the numbers in the list, from 1, so it has to match the order in which the
 * stages follow each other.
 */
const STEPS = ['pick', 'map', 'done'] as const;

export function ImportWizard({ open, onClose, profile, zone, mask, onImported }: ImportWizardProps) {
  const texts = useCallText();
  const t = texts.wizard;
  // The tab's zone goes to the hook as well as to MapStep and waitsFor, so that entered periods
  // are read in the zone in which they are shown.
  const { stage, busy, error, pick, edit, submit, toStart } = useWizard(open, profile.id, zone, onImported);

  const reasonId = useId();
  const body = (
    <>
      {stage.step === 'pick' && <PickStep busy={busy} onFile={pick} />}
      {stage.step === 'map' && <MapStep draft={stage.draft} onEdit={edit} {...{ profile, zone, mask }} />}
      {stage.step === 'done' && <DoneStep outcomes={stage.outcomes} />}
    </>
  );
  // Keyed by the step's name, so edits to the draft within the mapping step do not count as a
  // swap.
  const swap = useFadeSwap(stage.step, body, pageVariants);

  // One value does two jobs: any text disables the import button and is also shown as its
  // explanation, linked through reasonId. Undefined means that the draft is ready.
  const reason = stage.step === 'map' ? waitsFor(stage.draft, zone, profile.tenantId, texts) : undefined;
  // False on the first step, which has no footer: choosing the file is itself what leads on.
  const footer = stage.step !== 'pick' && (
    <>
      {reason && (
        <p id={reasonId} className={styles.reason}>
          {reason}
        </p>
      )}
      <Button variant="ghost" onClick={toStart}>
        {stage.step === 'map' ? t.back : t.another}
      </Button>
      {stage.step === 'map' ? (
        <Button
          loading={busy}
          disabled={reason !== undefined}
          aria-describedby={reason && reasonId}
          onClick={() => submit(stage.draft)}
        >
          {!busy && <Upload />} {busy ? t.importing : t.importBtn}
        </Button>
      ) : (
        <Button onClick={onClose}>{t.close}</Button>
      )}
    </>
  );

  return (
    <Sheet {...{ open, onClose, footer }} width={880} title={t.title} eyebrow={`${t.eyebrow} · ${profile.name}`}>
      <div className={styles.wizard}>
        <ol className={styles.steps}>
          {STEPS.map((step, at) => (
            <li key={step} aria-current={step === stage.step ? 'step' : undefined}>
              <Badge tone={step === stage.step ? 'info' : 'neutral'}>{`${at + 1}. ${t.step[step]}`}</Badge>
            </li>
          ))}
        </ol>
        {error && (
          <Notice ref={bringIntoView} role="alert" tone="fail" icon={CircleX}>
            {error}
          </Notice>
        )}
        <motion.div key={swap.id} ref={takeFocus} tabIndex={-1} className={styles.step} {...swap.fade}>
          {swap.content}
        </motion.div>
      </div>
    </Sheet>
  );
}

/** The button that led to a step has gone with the one before. */
function takeFocus(step: HTMLElement | null): void {
  // React passes null when the step is unmounted, hence the optional chaining. The function stands
  // outside the component so that the ref stays the same; a new one at each render would pull the
  // focus out of the field being edited.
  step?.focus({ preventScroll: true });
  // Climbs from the step past the wizard's div to the element in which Sheet places its children.
  // Another wrapper in between would make this scroll the wrong element.
  step?.parentElement?.parentElement?.scrollTo({ top: 0 });
}
