/*
 * Lays out the bar above a report: the way back and the identity of the export on one side, the
 * tools on the other. Find, zoom, print and the insights toggle all act through the `tools` object
 * that the viewer passes in, so the header keeps no state of its own. The buttons given as
 * children stand between print and the insights toggle.
 */
import { ArrowLeft, Minus, PanelRightClose, PanelRightOpen, Plus, Printer } from 'lucide-react';
import type { ReactNode } from 'react';
import type { HistoryEntry } from '../../../core/history/record';
import { classes } from '../../../core/text';
import { Button } from '../../shell/kit/controls/Button';
import { formatDateTime } from '../../shell/language/format';
import { useT } from '../../shell/language/useT';
import { store } from '../../shell/store/useStore';
import { ExportAvatar, ExportBadge } from '../../workspace/customers/status/ExportMarks';
import { FindControl } from './tools/FindControl';
import { ToolButton } from './tools/ToolButton';
import type { ViewerTools } from './tools/useViewerTools';
import styles from './ViewerHeader.module.css';

export interface ViewerHeaderProps {
  readonly title: string;
  /**
   * Undefined for a report without a known export. The avatar, date, badge and insights toggle are
   * then left out, while find, zoom and print remain.
   */
  readonly entry: HistoryEntry | undefined;
  /**
   * Shared with the report frame, which hands its view back through it. Print stays disabled until
   * `ready` is set.
   */
  readonly tools: ViewerTools;
  /** The buttons that make files of the report. */
  readonly children: ReactNode;
}

/**
 * The zoom is a factor and is shown as a rounded percentage: 1.25 reads 125%, and 1.1, which
 * becomes 110.00000000000001 when multiplied, reads 110%. Pressing the percentage resets the zoom.
 */
export function ViewerHeader({ title, entry, tools, children }: ViewerHeaderProps) {
  const { common, reports } = useT();
  const t = reports.viewer;
  return (
    <header className={styles.bar}>
      <div className={styles.identity}>
        <ToolButton icon={ArrowLeft} tip={common.backAlt} onClick={() => store().goBack()} />
        {entry && <ExportAvatar entry={entry} size={32} />}
        <div className={styles.names}>
          <h1 className="truncate">{title}</h1>
          {entry && <p className={classes('truncate', styles.date)}>{formatDateTime(entry.createdAt)}</p>}
        </div>
        {entry && <ExportBadge entry={entry} />}
      </div>
      <div className={styles.tools}>
        <FindControl find={tools.find} />
        <div className={styles.zoom}>
          <ToolButton size="sm" icon={Minus} tip={t.zoomOut} onClick={tools.zoomOut} />
          <Button
            variant="ghost"
            size="sm"
            className={styles.percent}
            tip={t.zoomReset}
            tipSide="bottom"
            onClick={tools.resetZoom}
          >
            {Math.round(tools.zoom * 100)}%
          </Button>
          <ToolButton size="sm" icon={Plus} tip={t.zoomIn} onClick={tools.zoomIn} />
        </div>
        <ToolButton icon={Printer} tip={t.print} disabled={!tools.ready} onClick={tools.print} />
        {children}
        {entry && (
          <ToolButton
            icon={tools.insights ? PanelRightClose : PanelRightOpen}
            tip={tools.insights ? t.hideInsights : t.showInsights}
            onClick={tools.toggleInsights}
          />
        )}
      </div>
    </header>
  );
}
