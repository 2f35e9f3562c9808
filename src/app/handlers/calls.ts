/*
 * Answers the page's requests about customers' call data. Arguments are checked or passed on as
 * unknown values, and the heavier work goes to runJob under a job name. Dataset operations run
 * through withDataset, which finds the customer by way of orNull and forCustomer and then passes
 * the answer to forBridge. The folder setting is written straight to the profile, and an export
 * goes to saveJourneys, which picks the writer. A request that finds no customer is answered with
 * null, an error code or a cancelled result, depending on the operation.
 */
import { isOwnFolder } from '../../calls/folder/listing';
import { logger } from '../../core/log';
import { mainT } from '../../core/messages/main';
import type { CustomerProfile } from '../../core/profiles/record';
import { getProfile, upsertProfile } from '../../core/profiles/store';
import { askExistingFolder } from '../../platform/desktop/dialogs';
import type { OperationName } from '../bridge/contract';
import { type FilingHandlers, registerHandlers } from '../bridge/handlers';
import { type DatasetAnswer, forBridge, unparsedDataset } from '../calls/datasetAnswers';
import { saveCase, saveJourneysCsv, saveJourneysJson } from '../calls/exportJourneys';
import { cleanFolder, fieldsOf, isStr, LONGEST_ID, windowFromSpec } from '../calls/requests';
import { forCustomer } from '../calls/turns';
import { runJob, skipped } from '../thread/runJob';
import { latestSnapshotFor, validProfile } from './sbc';

/** The arguments come from the page, so none is taken to have its type. */
export const callHandlers = {
  // No customer is involved here. When the job rejects and the skipped handler yields nothing, the
  // page still gets an object, with the error 'read'.
  async callsInspect(path: unknown) {
    const answer = await runJob('inspectCallFile', path).catch(skipped('[calls] bestand kon niet bekeken worden'));
    return answer ?? ({ ok: false, error: 'read' } as const);
  },

  // Path, digest and parts go to the job as they came. The null that withDataset gives for an
  // unknown customer becomes the error 'profile'.
  async callsImport(path: unknown, profileId: unknown, digest: unknown, parts: unknown) {
    const answer = await withDataset(profileId, (profile) => runJob('importCallFile', profile, path, digest, parts));
    return answer ?? ({ ok: false, error: 'profile' } as const);
  },

  // The loadDataset job runs only when unparsedDataset has nothing to give.
  callsDataset: (profileId: unknown) =>
    withDataset(profileId, async ({ id }) => (await unparsedDataset(id)) ?? runJob('loadDataset', id)),
  callsDemo: (profileId: unknown) => withDataset(profileId, ({ id }) => runJob('loadDemoCalls', id)),

  // A run id that isStr refuses is answered with null before the customer is looked up, so no job
  // starts for it.
  callsDeleteRun: async (profileId: unknown, runId: unknown) =>
    isStr(runId, LONGEST_ID) ? withDataset(profileId, ({ id }) => runJob('deleteRun', id, runId)) : null,

  // Only the boolean true confirms; 1 or 'true' reaches the job as false.
  callsConfirmZero: async (profileId: unknown, runId: unknown, value: unknown) =>
    isStr(runId, LONGEST_ID)
      ? withDataset(profileId, ({ id }) => runJob('confirmZero', id, runId, value === true))
      : null,

  callsFolderChoose: () => askExistingFolder(mainT().chooseFolder),

  callsFolderSet(profileId: unknown, setting: unknown) {
    const id = validProfile(profileId);
    if (!id) return { ok: false, error: 'profile' };
    const folder = cleanFolder(setting);
    // Null passes as "no folder". Another setting must come through cleanFolder with a path that
    // isOwnFolder accepts, or the profile stays as it was.
    if (setting !== null && !(folder && isOwnFolder(folder.path))) return { ok: false, error: 'notFolder' };
    upsertProfile({ id, callImport: folder });
    // The log tells that a folder was set and its period, but not its path. A period of 24 adds
    // "(periode 24 u)"; without one nothing is added.
    if (folder)
      logger.info(`[calls] importmap ingesteld${folder.periodHours ? ` (periode ${folder.periodHours} u)` : ''}`);
    return { ok: true };
  },

  callsFolderScan: (profileId: unknown) => withDataset(profileId, (profile) => runJob('scanFolder', profile)),

  // Goes through orNull, not withDataset, so the answer is not passed to forBridge.
  callsFolderPreview: (profileId: unknown) => orNull(profileId, (profile) => runJob('previewScan', profile)),

  // Without a folder setting no job runs, and a missing setting reaches the page as null.
  callsFolderStatus: (profileId: unknown) =>
    orNull(profileId, async ({ id, callImport }) => callImport && runJob('folderStatus', id, callImport)),

  async callsExport(profileId: unknown, request: unknown) {
    const profile = isStr(profileId, LONGEST_ID) && getProfile(profileId);
    const paths = profile && (await saveJourneys(profile, fieldsOf(request)));
    // No paths counts as cancelled, which covers an unknown customer and a refused journey id as
    // well as a dialog that was closed.
    return paths ? { canceled: false, paths } : { canceled: true };
  },
} satisfies FilingHandlers<Extract<OperationName, `calls${string}`>>;

export const registerCallHandlers = () => registerHandlers(callHandlers);

async function orNull<Answer>(profileId: unknown, work: (profile: CustomerProfile) => Promise<Answer>) {
  return (await forCustomer(profileId, work)) ?? null;
}

function withDataset<Answer>(
  profileId: unknown,
  work: (profile: CustomerProfile) => Promise<DatasetAnswer<Answer> | undefined>,
) {
  // An empty answer skips forBridge, and orNull turns undefined into null.
  return orNull(profileId, async (profile) => {
    const done = await work(profile);
    return done && forBridge(profile.id, done);
  });
}

function saveJourneys(profile: CustomerProfile, { kind, window, mask, journeyId }: Readonly<Record<string, unknown>>) {
  const snapshot = latestSnapshotFor(profile.id);
  const request = { profile, snapshot, window: windowFromSpec(window), mask: mask === true };
  // Only a case needs a journey id; the other kinds ignore it.
  if (kind === 'case') return isStr(journeyId, LONGEST_ID) ? saveCase(request, journeyId) : undefined;
  // Any kind other than 'case' and 'csv' is saved as JSON, also a missing one.
  return kind === 'csv' ? saveJourneysCsv(request) : saveJourneysJson(request);
}
