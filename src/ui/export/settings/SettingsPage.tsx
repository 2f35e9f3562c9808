/*
 * Shows the settings as tabs, one open at a time, beside a pill that confirms each save. The page
 * reads the settings from the store and gives them to the open tab together with a save function.
 * A tab's change goes through the save queue, which puts the answer of the back end in the store,
 * and from there it returns to the tab as new settings.
 */
import { Bell, FileText, Info, Keyboard, Palette, SquareTerminal } from 'lucide-react';
import { motion } from 'motion/react';
import { type KeyboardEvent, useId, useState } from 'react';
import { spring } from '../../shell/appearance/motion';
import { moveFocus } from '../../shell/kit/controls/arrowKeys';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { useT } from '../../shell/language/useT';
import { useStore } from '../../shell/store/useStore';
import { SavedPill } from './SavedPill';
import styles from './SettingsPage.module.css';
import { type SettingsChange, saveSettings } from './saveSettings';
import { About } from './tabs/About';
import { Appearance } from './tabs/Appearance';
import { Engine } from './tabs/Engine';
import { General } from './tabs/General';
import { PdfDefaults } from './tabs/PdfDefaults';
import { Shortcuts } from './tabs/Shortcuts';

/**
 * The order here is the order on screen. The ids are literal types, so each one must have a text
 * in the language files' tabs.
 */
const TABS = [
  { id: 'appearance', icon: Palette, Content: Appearance },
  { id: 'general', icon: Bell, Content: General },
  { id: 'engine', icon: SquareTerminal, Content: Engine },
  { id: 'pdf', icon: FileText, Content: PdfDefaults },
  { id: 'shortcuts', icon: Keyboard, Content: Shortcuts },
  { id: 'about', icon: Info, Content: About },
] as const;

type Tab = (typeof TABS)[number];

export function SettingsPage() {
  const t = useT().settings;
  const settings = useStore((state) => state.settings);
  const [openId, setOpenId] = useState<Tab['id']>('appearance');
  const [savedAt, setSavedAt] = useState(0);
  // Nothing can be shown before the settings are in the store. This return has to stay below the
  // hooks, which React needs to run in the same order on each render.
  if (!settings) return null;
  const tab = TABS.find(({ id }) => id === openId) ?? TABS[0];

  async function save(change: SettingsChange) {
    // A refused change leaves the time as it was, so the pill does not confirm it. The toast comes
    // from saveSettings.
    if (await saveSettings(change)) setSavedAt(Date.now());
  }

  // The key on the panel makes React build it anew for each tab, so no local state passes from one
  // tab to the next.
  return (
    <Page className={styles.page}>
      <PageHeader
        eyebrow={t.eyebrow}
        title={t.title}
        description={t.description}
        actions={<SavedPill savedAt={savedAt} />}
      />
      <div className={styles.body}>
        <TabList open={tab} onOpen={({ id }) => setOpenId(id)} />
        <div key={tab.id} className={styles.content} role="tabpanel" aria-label={t.tabs[tab.id]}>
          <tab.Content settings={settings} save={save} />
        </div>
      </div>
    </Page>
  );
}

function TabList({ open, onOpen }: { readonly open: Tab; readonly onOpen: (tab: Tab) => void }) {
  const t = useT().settings;
  // The pill is drawn in the open tab only. The shared layout id lets it slide from the old tab to
  // the new one, and useId keeps that id apart from other lists.
  const pillId = useId();

  // A column or a row, as the width allows.
  function onKeyDown(event: KeyboardEvent) {
    moveFocus(event, event.currentTarget, /Up|Down/.test(event.key) ? 'column' : 'row');
  }

  // Only the open tab is a stop for the Tab key; the arrow keys move between the tabs. Comparing
  // by identity works because both objects come from TABS.
  return (
    <div className={styles.tabs} role="tablist" aria-label={t.title} onKeyDown={onKeyDown}>
      {TABS.map((tab) => (
        <button
          key={tab.id}
          type="button"
          role="tab"
          className={styles.tab}
          aria-selected={tab === open}
          tabIndex={tab === open ? 0 : -1}
          onClick={() => onOpen(tab)}
        >
          {tab === open && (
            <motion.span className={styles.pill} layoutId={pillId} layoutDependency={open} transition={spring} />
          )}
          <tab.icon size={16} />
          {t.tabs[tab.id]}
        </button>
      ))}
    </div>
  );
}
