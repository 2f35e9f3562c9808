/*
 * Covers the PowerShell side of the app: the state of the module with its install command, the
 * time limit of a run, and logging. The limit and the log level are saved through the function the
 * page passes in. The module state comes from the store instead, where a recheck can renew it, and
 * the buttons for the log and the data folder call the bridge directly.
 */
import { Database, RefreshCw, ScrollText, SquareTerminal } from 'lucide-react';
import { Button } from '../../../shell/kit/controls/Button';
import { Segmented } from '../../../shell/kit/controls/Segmented';
import { Spinner } from '../../../shell/kit/controls/Spinner';
import { NumberField } from '../../../shell/kit/fields/NumberField';
import { useT } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import { useStore } from '../../../shell/store/useStore';
import { recheckModule } from '../../../workspace/actions/recheckModule';
import { InstallCommand } from '../../../workspace/module/InstallCommand';
import { shellName } from '../../../workspace/module/installation';
import { ControlRow, SectionCard, SettingRow } from '../SectionCard';
import styles from './Engine.module.css';
import type { TabProps } from './tabProps';

/**
 * The labels are the same in each language, unlike the other words on this tab.
 */
const LOG_LEVELS = [
  { value: 'debug', label: 'Debug' },
  { value: 'info', label: 'Info' },
  { value: 'warn', label: 'Warn' },
  { value: 'error', label: 'Error' },
] as const;

export function Engine({ settings, save }: TabProps) {
  const t = useT().settings;
  // The time limit runs from 30 to 1800 seconds, so from half a minute to half an hour, in steps
  // of 30. The callbacks name their parameter after the setting, which makes the shorthand object
  // the patch to save. A folder or log that cannot be opened ends in a report instead of an
  // unhandled rejection.
  return (
    <>
      <SectionCard title={t.module} description={t.moduleDesc}>
        <ModuleState />
        <div>
          <p className={styles.installTitle}>{t.installTitle(shellName())}</p>
          <InstallCommand />
        </div>
      </SectionCard>
      <SectionCard title={t.execution}>
        <SettingRow title={t.timeout} description={t.timeoutDesc}>
          <NumberField
            label={t.timeout}
            value={settings.powershellTimeoutSeconds}
            min={30}
            max={1800}
            step={30}
            suffix={t.sec}
            onCommit={(powershellTimeoutSeconds) => save({ powershellTimeoutSeconds })}
          />
        </SettingRow>
      </SectionCard>
      <SectionCard title={t.logging}>
        <SettingRow title={t.logLevel} description={t.logLevelDesc}>
          <Segmented
            label={t.logLevel}
            value={settings.logLevel}
            options={LOG_LEVELS}
            onChange={(logLevel) => save({ logLevel })}
          />
        </SettingRow>
        <hr />
        <ControlRow>
          <Button variant="secondary" onClick={() => window.api.openLogs().catch(reportFailure)}>
            <ScrollText />
            {t.openLog}
          </Button>
          <Button variant="secondary" onClick={() => window.api.openDataFolder().catch(reportFailure)}>
            <Database />
            {t.dataFolder}
          </Button>
        </ControlRow>
      </SectionCard>
    </>
  );
}

function ModuleState() {
  const { settings: t, common, shell } = useT();
  const installed = useStore((state) => state.moduleInstalled);
  const version = useStore((state) => state.moduleVersion);
  const error = useStore((state) => state.moduleError);
  // Null means that no answer is known yet, which is not the same as false, the answer that the
  // module was not found.
  const checking = installed === null;

  // The order matters. While checking, nothing else counts, and an installed module wins over an
  // error. An error without a module means that the check itself failed, so the text must not
  // claim that the module is absent.
  function describe() {
    if (checking) return { tone: 'neutral', title: t.checking, line: t.required };
    // An empty version counts as unknown too, hence the || instead of ??.
    if (installed) return { tone: 'ok', title: t.installed, line: common.version(version || common.unknown) };
    if (error) return { tone: 'warn', title: shell.moduleUnchecked, line: error };
    return { tone: 'warn', title: t.notFound, line: t.required };
  }

  const { tone, title, line } = describe();
  // The button is marked with aria-disabled, so it keeps the keyboard focus during a check. That
  // attribute does not stop clicks, so the handler is taken away as well.
  return (
    <div className={styles.state} data-tone={tone}>
      {checking ? <Spinner size={20} /> : <SquareTerminal size={20} color="var(--tone)" />}
      <div className={styles.words} role="status">
        <p className="section-title">{title}</p>
        <p className="muted">{line}</p>
      </div>
      <Button variant="secondary" aria-disabled={checking} onClick={checking ? undefined : recheckModule}>
        <RefreshCw />
        {t.recheck}
      </Button>
    </div>
  );
}
