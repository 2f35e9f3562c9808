/*
 * Draws up to three small sheets of paper with a caption, all derived from the form, so that a
 * choice shows before the PDF is made. `PageThumb` decides which sheets there are, `Paper` gives
 * them their proportions, header and footer, and `Lines` fills them with bars. The drawing is
 * hidden from screen readers, and the caption gives the main facts as text.
 */
import type { ReactNode } from 'react';
import { LANGUAGES } from '../../../core/languages';
import type { PageSize, PdfSettings } from '../../../core/settings/reportOptions';
import { classes } from '../../../core/text';
import { useT } from '../../shell/language/useT';
import { plannedSections } from './form';
import styles from './PageThumb.module.css';

/**
 * In pixels, as React reads a bare number in a style.
 */
const PAGE_WIDTH = 92;
/**
 * Height divided by width: a Letter sheet becomes 92 × 1.294, about 119 pixels high, and a Legal
 * one about 152.
 */
const HEIGHT_PER_WIDTH: Readonly<Record<PageSize, number>> = { A4: Math.SQRT2, Letter: 1.294, Legal: 1.647 };
/** In per cent; all different, so that each can be the key of its line. */
const LINE_WIDTHS = [96, 78, 90, 72, 99, 84, 93, 75, 87];
/**
 * More than the nine entries of `LINE_WIDTHS` would draw no further lines, because `slice` stops
 * at the end.
 */
const CONTENTS_LINES = 6;

export interface PageThumbProps {
  readonly form: PdfSettings;
  readonly hasPrevious: boolean;
}

/** The planned PDF in miniature. */
export function PageThumb({ form, hasPrevious }: PageThumbProps) {
  const t = useT().reports.pdf;
  const flag = LANGUAGES.find(({ id }) => id === form.reportLanguage)?.flag;
  // The filter drops the flag when no language matches, so that the caption does not end in a
  // loose separator.
  const facts = [t.sectionCount(plannedSections(form, hasPrevious)), form.pageSize, flag].filter(Boolean);
  return (
    <figure className={styles.figure}>
      <div className={styles.pages} aria-hidden>
        {form.includeCoverPage && (
          <Paper form={form}>
            <div className={styles.cover}>
              <i className={styles.mark} />
              <Lines count={2} />
            </div>
          </Paper>
        )}
        {form.includeToc && (
          <Paper form={form}>
            <i className={classes(styles.title, styles.accent)} />
            <Lines count={CONTENTS_LINES} />
          </Paper>
        )}
        <Paper form={form}>
          <i className={styles.title} />
          <Lines count={LINE_WIDTHS.length} masked={form.maskPii} />
        </Paper>
      </div>
      <figcaption className={styles.caption}>
        {facts.join(' · ')}
        {form.maskPii && t.maskedSuffix}
      </figcaption>
    </figure>
  );
}

function Paper({ form, children }: { readonly form: PdfSettings; readonly children: ReactNode }) {
  return (
    <div className={styles.paper} style={{ width: PAGE_WIDTH, height: PAGE_WIDTH * HEIGHT_PER_WIDTH[form.pageSize] }}>
      {form.includeHeader && <i className={styles.header} />}
      {children}
      {form.includeFooter && <i className={styles.footer} />}
    </div>
  );
}

/**
 * Masking marks every third bar from the second on: of nine bars, those with index 1, 4 and 7.
 */
function Lines({ count, masked = false }: { readonly count: number; readonly masked?: boolean }) {
  return LINE_WIDTHS.slice(0, count).map((width, index) => (
    <i
      key={width}
      className={classes(styles.line, masked && index % 3 === 1 && styles.masked)}
      style={{ width: `${width}%` }}
    />
  ));
}
