/*
 * Sums up the open import: the facts of the file, its customer and, if it was read, the device's
 * details and a row of key figures. The status decides how much appears, while the customer can be
 * chosen either way. The figures come from keyFigures and the badge's tone from STATUS_TONE, the
 * table that the toasts use too. A change of customer goes out through onLink and returns as a new
 * entry.
 */
import { Link2, Lock } from 'lucide-react';
import { useMemo } from 'react';
import { classes } from '../../../core/text';
import type { SbcImport } from '../../../sbc/record';
import type { SbcIndexEntry } from '../../../sbc/store/entry';
import { Badge } from '../../shell/kit/figures/Badge';
import { CountUp } from '../../shell/kit/figures/CountUp';
import { Card } from '../../shell/kit/layout/cards/Card';
import type { Tone } from '../../shell/kit/tone';
import { formatNumber } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { CustomerPicker } from '../CustomerPicker';
import { keyFigures } from './figures';
import { STATUS_TONE } from './requests';
import styles from './Summary.module.css';

interface SummaryProps {
  readonly result: SbcImport;
  /**
   * Null if there is no index entry for the result; the picker then gets no value.
   */
  readonly entry: SbcIndexEntry | null;
  readonly onLink: (profileId: string | null) => void;
}

export function Summary({ result, entry, onLink }: SummaryProps) {
  const { sbc, sbcUi } = useT();
  // What the file holds is not known of one that was not read.
  const wasRead = result.status !== 'failed';
  // For a failed import, firmware, board, banner and figures are left out altogether. Otherwise
  // Meta would say "not in file" and the tiles would show counts of something that was never read.
  return (
    <>
      <Card>
        <div className={styles.facts}>
          <FileFacts result={result} />
          {wasRead && <Meta label={sbc.summary.firmware} value={result.softwareVersion} />}
          {wasRead && <Meta label={sbc.summary.board} value={result.board} />}
          <div className={classes(styles.fact, styles.customer)}>
            <span className={classes(styles.line, 'eyebrow')}>
              <Link2 size={13} /> {sbcUi.customer.label}
            </span>
            <CustomerPicker compact value={entry?.profileId} onChange={onLink} />
          </div>
        </div>
        {wasRead && (
          <p className={styles.banner}>
            <Lock size={14} />
            <span>
              <strong>{sbc.banner.title}.</strong> {sbc.banner.body}
            </span>
          </p>
        )}
      </Card>
      {wasRead && <KeyFigures result={result} />}
    </>
  );
}

/**
 * Needs just the file's own data and the status, which is why it can be shown for a failed import
 * too.
 */
function FileFacts({ result: { file, status } }: Pick<SummaryProps, 'result'>) {
  const { summary: t, status: statusText } = useT().sbc;
  // The status picks both the text and the tone of the badge: "parsed-with-warnings", for example,
  // gives "warn".
  return (
    <div className={classes(styles.fact, styles.file)}>
      <span className="eyebrow">{t.file}</span>
      <div className={styles.line}>
        <h2 className={styles.name}>{file.fileName}</h2>
        <Badge dot tone={STATUS_TONE[status]}>
          {statusText[status]}
        </Badge>
      </div>
      <span className={styles.note}>
        {formatNumber(file.size)} B · {t.lines(file.lineCount)} · {file.encoding.toUpperCase()} ·{' '}
        {t.lineEndings[file.lineEndings]}
      </span>
    </div>
  );
}

/**
 * An empty string counts as missing, just like undefined: both tests go by truthiness, so the
 * replacement text and the faint style go together. With `??` an empty value would leave a blank.
 */
export function Meta({ label, value }: { readonly label: string; readonly value?: string }) {
  const { notInFile } = useT().sbc.summary;
  return (
    <div className={classes(styles.fact, styles.meta)}>
      <span className="eyebrow">{label}</span>
      <span className={classes(styles.value, value ? 'mono' : 'faint')}>{value || notInFile}</span>
    </div>
  );
}

function KeyFigures({ result }: Pick<SummaryProps, 'result'>) {
  const { kpi: t } = useT().sbcUi;
  // Counted again when another result object arrives. A result changed in place would keep its old
  // figures, so it has to be replaced instead.
  const figures = useMemo(() => keyFigures(result), [result]);
  // Findings and unresolved references carry an alarm tone; the other tiles stay neutral however
  // high they get.
  return (
    <dl className={styles.tiles}>
      <Figure label={t.peers} value={figures.peers} sub={t.peersSub(figures.peers)} />
      <Figure label={t.routes} value={figures.routes} />
      <Figure label={t.numbers} value={figures.numbers} />
      <Figure label={t.findings} value={figures.findings} alarm="warn" />
      <Figure label={t.unresolved} value={figures.unresolved} alarm="fail" />
      <Figure label={t.masked} value={figures.masked} sub={t.maskedSub(figures.masked)} />
    </dl>
  );
}

interface FigureProps {
  readonly label: string;
  readonly value: number;
  /**
   * A remark beside the number; left out when absent or empty.
   */
  readonly sub?: string;
  /** The tone of the label when the figure is above 0. */
  readonly alarm?: Tone;
}

function Figure({ label, value, sub, alarm }: FigureProps) {
  // At 0 the attribute is undefined and React omits it. Three findings thus colour the label
  // "warn", none leaves it plain.
  return (
    <Card className={styles.tile}>
      <dt data-tone={value > 0 ? alarm : undefined}>{label}</dt>
      <dd>
        <CountUp value={value} /> {sub && <span className={styles.note}>{sub}</span>}
      </dd>
    </Card>
  );
}
