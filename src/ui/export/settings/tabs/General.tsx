/*
 * Holds the export folder, the number of exports to keep, and how the end of an export is
 * announced. Each control saves its own setting through the function from the page. Changing the
 * folder takes more: the choice is saved first, and then the data of the app is loaded again.
 */
import { Bell, Folder, Volume2 } from 'lucide-react';
import { MOST_EXPORTS_KEPT } from '../../../../core/settings/record';
import { Button } from '../../../shell/kit/controls/Button';
import { SwitchRow } from '../../../shell/kit/controls/SwitchRow';
import { NumberField } from '../../../shell/kit/fields/NumberField';
import { TextInput } from '../../../shell/kit/fields/TextInput';
import { useT } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import { store } from '../../../shell/store/useStore';
import { openOutside } from '../../../workspace/actions/files';
import { playChime } from '../../run/chime';
import { ControlRow, SectionCard, SettingRow } from '../SectionCard';
import type { TabProps } from './tabProps';

export function General({ settings, save }: TabProps) {
  return (
    <>
      <ExportFolder settings={settings} save={save} />
      <Notifications settings={settings} save={save} />
    </>
  );
}

function ExportFolder({ settings, save }: TabProps) {
  const t = useT().settings;
  const folder = settings.defaultExportFolder;

  async function changeFolder() {
    const chosen = await window.api.chooseFolder();
    // No folder was chosen, so there is nothing to save or reload.
    if (!chosen) return;
    // Awaited, so that the refresh starts after the back end has answered. A refused save does not
    // throw, so the refresh follows then too.
    await save({ defaultExportFolder: chosen });
    // Exports that were moved there have other paths now.
    await store().refreshData();
  }

  // The field is read-only, so the folder changes only through the dialog. Failures of the dialog
  // or the refresh are caught at the button. At least 1 export is kept, and at most
  // MOST_EXPORTS_KEPT.
  return (
    <SectionCard title={t.exportFolder} description={t.exportFolderDesc}>
      <ControlRow>
        <TextInput icon={Folder} mono readOnly aria-label={t.exportFolder} value={folder} />
        <Button variant="secondary" onClick={() => changeFolder().catch(reportFailure)}>
          {t.change}
        </Button>
        <Button variant="ghost" onClick={() => openOutside(folder)}>
          {t.open}
        </Button>
      </ControlRow>
      <hr />
      <SettingRow title={t.retention} description={t.retentionDesc}>
        <NumberField
          label={t.retention}
          value={settings.dataRetentionCount}
          min={1}
          max={MOST_EXPORTS_KEPT}
          onCommit={(dataRetentionCount) => save({ dataRetentionCount })}
        />
      </SettingRow>
    </SectionCard>
  );
}

function Notifications({ settings, save }: TabProps) {
  const t = useT().settings;

  function switchSound(playSoundOnComplete: boolean) {
    // Switching on lets the user hear the sound right away, before the save has finished.
    // Switching off stays silent.
    if (playSoundOnComplete) playChime();
    void save({ playSoundOnComplete });
  }

  // The test button plays the sound whether the switch is on or off. Its handler is wrapped, so
  // that the click event is not passed to playChime as an argument.
  return (
    <SectionCard title={t.notifications}>
      <SwitchRow
        icon={Bell}
        label={t.winNotification}
        description={t.winNotificationDesc}
        checked={settings.desktopNotification}
        onChange={(desktopNotification) => save({ desktopNotification })}
      />
      <hr />
      <ControlRow>
        <SwitchRow
          icon={Volume2}
          label={t.sound}
          description={t.soundDesc}
          checked={settings.playSoundOnComplete}
          onChange={switchSound}
        />
        <Button variant="secondary" size="sm" onClick={() => playChime()}>
          {t.test}
        </Button>
      </ControlRow>
    </SectionCard>
  );
}
