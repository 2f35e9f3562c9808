/*
 * Draws the viewer's export button and its drop-down. The three copy items hand their kind, the
 * shown path and the history entry to exportAs, while the last two open the shown file outside the
 * app or reveal the stored one in its folder. CSV and JSON are made from the entry's data, so they
 * stay disabled until there is an entry; the HTML copy needs only a path.
 */
import { Braces, ChevronDown, Download, FileCode, FolderOpen, Globe, Sheet } from 'lucide-react';
import type { HistoryEntry } from '../../../../core/history/record';
import { Button } from '../../../shell/kit/controls/Button';
import { Menu } from '../../../shell/kit/controls/Menu';
import { useT } from '../../../shell/language/useT';
import { openOutside, showInFolder } from '../../../workspace/actions/files';
import { exportAs } from './exportAs';

export interface ExportMenuProps {
  readonly entry: HistoryEntry | undefined;
  /**
   * The folder item reveals this path and not shownPath, so it points at the stored file even
   * while a preview is on screen.
   */
  readonly storedPath: string;
  /** The preview's file while there is one. */
  readonly shownPath: string;
}

export function ExportMenu({ entry, storedPath, shownPath }: ExportMenuProps) {
  const { common, reports } = useT();
  const t = reports.viewer;
  return (
    <Menu
      trigger={(toggle) => (
        <Button variant="secondary" onClick={toggle}>
          <Download />
          {t.exportMenu}
          <ChevronDown />
        </Button>
      )}
      items={[
        { label: t.csv, icon: Sheet, disabled: !entry, onSelect: () => exportAs('csv', shownPath, entry) },
        { label: t.json, icon: Braces, disabled: !entry, onSelect: () => exportAs('json', shownPath, entry) },
        { label: t.htmlCopy, icon: FileCode, onSelect: () => exportAs('html', shownPath, entry) },
        'sep',
        { label: t.openBrowser, icon: Globe, onSelect: () => openOutside(shownPath) },
        { label: common.showInFolder, icon: FolderOpen, onSelect: () => showInFolder(storedPath) },
      ]}
    />
  );
}
