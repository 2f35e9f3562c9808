/*
 * Puts the list of keyboard shortcuts on a card with a translated title and description, and saves
 * nothing.
 */
import { ShortcutList } from '../../../shell/hotkeys/ShortcutList';
import { useT } from '../../../shell/language/useT';
import { SectionCard } from '../SectionCard';

export function Shortcuts() {
  const t = useT().settings;
  return (
    <SectionCard title={t.tabs.shortcuts} description={t.shortcutsDesc}>
      <ShortcutList />
    </SectionCard>
  );
}
