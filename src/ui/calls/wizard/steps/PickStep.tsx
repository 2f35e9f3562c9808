/*
 * Draws the first step, where the user picks a file with the button or drops it on the zone;
 * either way it reaches `onFile`. Below are guides on how to get the files from their sources. The
 * step keeps no state, just a reference to the file input.
 */
import { BookOpen, FileUp } from 'lucide-react';
import { useRef } from 'react';
import { Button } from '../../../shell/kit/controls/Button';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { FileChooser } from '../../../shell/kit/fields/FileChooser';
import { useFileDrop } from '../../../shell/kit/fields/useFileDrop';
import { Disclosure } from '../../../shell/kit/layout/Disclosure';
import { useCallText } from '../../display/useCallText';
import styles from './steps.module.css';

interface PickStepProps {
  /**
   * Changes the icon and the button, but does not hold back a dropped file. The owner has to
   * ignore files that arrive meanwhile, as `pick` in `useWizard` does through `whileBusy`.
   */
  readonly busy: boolean;
  readonly onFile: (file: File) => void;
}

export function PickStep({ busy, onFile }: PickStepProps) {
  const { wizard: t, source } = useCallText();
  // The visible button opens the file dialog by clicking this input, which `FileChooser` hands out
  // through the ref.
  const chooser = useRef<HTMLInputElement>(null);
  const drop = useFileDrop(onFile);
  return (
    <>
      <div>
        <h3 className={styles.title}>{t.pickTitle}</h3>
        <p className={styles.text}>{t.pickBody}</p>
      </div>
      <div className={styles.zone} {...drop}>
        {busy ? <Spinner size={28} /> : <FileUp size={28} />}
        <Button loading={busy} onClick={() => chooser.current?.click()}>
          {t.choose}
        </Button>
        <p className={styles.text}>{t.drop} · CSV · ZIP · JSON</p>
        <FileChooser ref={chooser} accept=".csv,.zip,.json,.txt" onFile={onFile} />
      </div>
      <section className={styles.guides}>
        <h3 className="section-title">
          <BookOpen size={15} /> {t.guides}
        </h3>
        <Guide title={source['vaac-call-flow']} steps={t.guideVaac} />
        <Guide title={`${source['tac-direct-routing']} / ${source['tac-pstn']}`} steps={t.guideTac} />
      </section>
    </>
  );
}

/**
 * Each step's text is also its key, so the steps of one guide must differ from each other.
 */
function Guide({ title, steps }: { readonly title: string; readonly steps: readonly string[] }) {
  return (
    <Disclosure title={title}>
      <ol>
        {steps.map((step) => (
          <li key={step}>{step}</li>
        ))}
      </ol>
    </Disclosure>
  );
}
