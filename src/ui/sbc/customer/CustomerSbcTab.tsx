/*
 * Draws a customer's tab of imported SBC configurations, where a file can be added, a version
 * picked, unlinked or opened in full. useCustomerImports supplies the entries, the selected one
 * and the loaded result. An empty list gives an empty state; otherwise the import card stands
 * above a comparison of the loaded result with the snapshot. The loaded result can lag behind the
 * selection, so opening in full waits until both ids agree.
 */
import { Cable, ExternalLink, FileQuestionMark, Unlink, Upload } from 'lucide-react';
import { motion } from 'motion/react';
import { useRef, useState } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import type { Snapshot } from '../../../snapshot/record';
import { itemVariants } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { Spinner } from '../../shell/kit/controls/Spinner';
import { FileChooser } from '../../shell/kit/fields/FileChooser';
import { Card } from '../../shell/kit/layout/cards/Card';
import { catchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { Skeleton } from '../../shell/kit/layout/Skeleton';
import { useT } from '../../shell/language/useT';
import { store, useStore } from '../../shell/store/useStore';
import { SBC_ACCEPT } from '../accept';
import { NotRead } from '../NotRead';
import { DetailDrawer } from '../objects/DetailDrawer';
import { TeamsAlignmentView } from '../teams/TeamsAlignmentView';
import { useSbc } from '../useSbc';
import { ImportCard } from './ImportCard';
import { type LoadedImport, useCustomerImports } from './useCustomerImports';

interface CustomerSbcTabProps {
  readonly profile: CustomerProfile;
  readonly snapshot: Snapshot;
}

export function CustomerSbcTab({ profile, snapshot }: CustomerSbcTabProps) {
  const t = useT().sbcUi.customerTab;
  const { entries, selected, loaded, busy, select, add, unlink } = useCustomerImports(profile.id);
  const chooser = useRef<HTMLInputElement>(null);
  // Both upload buttons go through this ref, so one FileChooser serves the empty state and the
  // card.
  const choose = () => chooser.current?.click();
  // While another import loads, the one on screen is still the previous one.
  const loading = loaded?.id !== selected?.id;
  // Undefined until the selected import has loaded, null when its stored result cannot be read.
  // The report mark below tests for null alone, so it does not flicker while an import loads.
  const result = loading ? undefined : loaded?.result;
  // A report takes the newest that was read, whichever is on screen.
  const reported = entries?.find(({ status }) => status !== 'failed');
  // Only an explicit false leaves the chapter out; settings that are not there yet count as
  // included.
  const hasChapter = useStore(({ settings }) => settings?.defaultPdf.includeSbc !== false);

  function openFull() {
    if (!result || !selected) return;
    // The import is handed over before the view changes, so the full view has it from its first
    // render.
    useSbc.getState().open(result, selected, 'teams');
    store().setView('sbc');
  }

  // The first import, and the unlinking of the last, replace the button that the user came from.
  const addButton = (
    <Button ref={catchFocus} loading={busy} onClick={choose}>
      {!busy && <Upload />} {t.add}
    </Button>
  );
  // Entries are undefined until the list arrives, so the empty state needs a known length of 0.
  // Before that, the card is drawn without entries above a skeleton.
  return (
    <Page>
      <FileChooser ref={chooser} accept={SBC_ACCEPT} onFile={add} />
      {entries?.length === 0 ? (
        <Card>
          <EmptyState icon={Cable} title={t.empty} body={t.emptyBody} action={addButton} />
        </Card>
      ) : (
        <>
          <ImportCard
            entries={entries ?? []}
            selected={selected}
            inReport={hasChapter && selected === reported && result !== null}
            onSelect={select}
          >
            <Button variant="ghost" size="sm" disabled={!selected} onClick={unlink}>
              <Unlink /> {t.unlink}
            </Button>
            <Button ref={catchFocus} variant="secondary" size="sm" loading={busy} onClick={choose}>
              {!busy && <Upload />} {t.newVersion}
            </Button>
            <Button size="sm" disabled={!result} onClick={openFull}>
              {loading ? <Spinner /> : <ExternalLink />} {t.openFull}
            </Button>
          </ImportCard>
          {loaded ? (
            <Alignment key={loaded.id} result={loaded.result} snapshot={snapshot} />
          ) : (
            <Skeleton height={420} />
          )}
        </>
      )}
    </Page>
  );
}

function Alignment({ result, snapshot }: Pick<LoadedImport, 'result'> & Pick<CustomerSbcTabProps, 'snapshot'>) {
  const { errors } = useT().sbc;
  // The id of the object in the drawer, or null when it is closed. The caller keys this component
  // by import id, so another import starts with a closed drawer and not with an id from the
  // previous one.
  const [detail, setDetail] = useState<string | null>(null);
  // Here the stored result itself could not be loaded, so there is no import to take a reason
  // from.
  if (!result) {
    return (
      <Card>
        <EmptyState compact icon={FileQuestionMark} title={errors.read} />
      </Card>
    );
  }
  // This import did load, but its status says that the file could not be read; NotRead words the
  // reason.
  if (result.status === 'failed') return <NotRead result={result} />;
  return (
    <motion.div variants={itemVariants} initial="hidden" animate="show">
      <TeamsAlignmentView result={result} snapshot={snapshot} onOpen={setDetail} />
      <DetailDrawer result={result} id={detail} onOpen={setDetail} onClose={() => setDetail(null)} />
    </motion.div>
  );
}
