/*
 * Draws the title bar of the call tab: status badges, the mask switch, the export menu, and the
 * demo and import buttons. It keeps no state: the mask, the running exports and the selection come
 * in as props, and changes go out through callbacks. The two button components are built by the
 * parent and come in as ready nodes, so that the empty state can offer the same ones.
 */
import { Download, FileBraces, FileSpreadsheet, FileText, FlaskConical, Upload } from 'lucide-react';
import type { ReactNode } from 'react';
import type { CallExportRequest } from '../../../app/bridge/callMessages';
import { Button, type ButtonProps } from '../../shell/kit/controls/Button';
import { Menu, type MenuItem } from '../../shell/kit/controls/Menu';
import { Spinner } from '../../shell/kit/controls/Spinner';
import { Switch } from '../../shell/kit/controls/Switch';
import { Badge } from '../../shell/kit/figures/Badge';
import { Card } from '../../shell/kit/layout/cards/Card';
import { STATUS_TONE } from '../display/tones';
import { useCallText } from '../display/useCallText';
import type { WindowOverview } from '../worker/protocol';
import styles from './cards.module.css';

interface CallsHeaderProps {
  readonly overview: WindowOverview;
  readonly mask: boolean;
  readonly onMask: (mask: boolean) => void;
  /**
   * Opens the case export, which needs a journey to write about.
   */
  readonly hasSelection: boolean;
  /**
   * Changes only the look of the export button. The menu still opens, so another export can start
   * while one runs.
   */
  readonly exporting: boolean;
  readonly onExport: (kind: CallExportRequest['kind']) => void;
  readonly demoButton: ReactNode;
  readonly importButton: ReactNode;
}

/**
 * The rest holds the two ready-made buttons, which are placed among the controls below.
 */
export function CallsHeader({ overview, mask, onMask, hasSelection, exporting, onExport, ...slots }: CallsHeaderProps) {
  const texts = useCallText();
  // One status picks both the colour and the wording of its badge, so the two cannot disagree.
  const { status } = overview.coverage;
  // The kinds here are those of the bridge's export request; the parent passes them on unchanged.
  const exports: MenuItem[] = [
    { label: texts.exportJson, icon: FileBraces, onSelect: () => onExport('json') },
    { label: texts.exportCsv, icon: FileSpreadsheet, onSelect: () => onExport('csv') },
    { label: texts.exportCase, icon: FileText, disabled: !hasSelection, onSelect: () => onExport('case') },
  ];
  return (
    <Card className={styles.row}>
      <div className={styles.heading}>
        <div className={styles.titleLine}>
          <h2 className="section-title">{texts.title}</h2>
          {overview.demo && <Badge tone="warn">{texts.demoBadge}</Badge>}
          <Badge tone={STATUS_TONE[status]}>{texts.coverage.status[status]}</Badge>
        </div>
        <p className={styles.subtitle}>{texts.subtitle}</p>
      </div>
      <div className={styles.titleLine}>
        {/* biome-ignore lint/a11y/noLabelWithoutControl: the switch is a button */}
        <label className={styles.labelled} data-tip={texts.maskHint}>
          <Switch checked={mask} onChange={onMask} label={texts.mask} />
          {texts.mask}
        </label>
        {slots.demoButton}
        <Menu
          items={exports}
          trigger={(toggle) => (
            <Button variant="secondary" aria-busy={exporting} onClick={toggle}>
              {exporting ? <Spinner /> : <Download />}
              {texts.export}
            </Button>
          )}
        />
        {slots.importButton}
      </div>
    </Card>
  );
}

/**
 * While busy the flask icon is left out and the button's loading state takes over. The label
 * stays, so the button keeps its name.
 */
export function DemoButton({ busy, onClick }: { readonly busy: boolean; readonly onClick: () => void }) {
  return (
    <Button variant="secondary" loading={busy} onClick={onClick}>
      {!busy && <FlaskConical />}
      {useCallText().demo}
    </Button>
  );
}

/**
 * Accepts a ref besides the click, so that the caller can act on the element when it appears, as
 * the tab does to bring the focus back. Both reach the button through the spread.
 */
export function ImportButton(button: Pick<ButtonProps, 'ref' | 'onClick'>) {
  return (
    <Button {...button}>
      <Upload />
      {useCallText().import}
    </Button>
  );
}
