/*
 * Saves journeys where the user chooses, by running the export functions as jobs in the turn of
 * the customer. For CSV and JSON the place is asked first, and the job then writes the files
 * itself and answers a count for the log. A case goes the other way round: the job only makes the
 * text, and the dialog follows when there is one.
 */
import { join } from 'node:path';
import { formatDateStamp } from '../../core/clock';
import { logger } from '../../core/log';
import { mainT } from '../../core/messages/main';
import { replaceFile } from '../../core/storage/storeFile';
import { slugify } from '../../core/text';
import { askSavePath } from '../../platform/desktop/dialogs';
import { chooseFolder, JSON_FILTER } from '../handlers/choosers';
import { runJob } from '../thread/runJob';
import type { CsvPaths, JourneyExport } from './callFiles';
import { inTurn } from './turns';

// Each answers the files that it wrote, or nothing when cancelled. No dialog is open during a turn.
type Written = Promise<readonly string[] | undefined>;

export async function saveJourneysCsv(request: JourneyExport): Written {
  const folder = await chooseFolder();
  if (!folder) return undefined;
  const stem = join(folder, fileStem(request));
  const paths: CsvPaths = [`${stem}_journeys.csv`, `${stem}_legs.csv`];
  const count = await inTurn(request.profile.id, () => runJob('exportJourneysCsv', request, paths));
  logExport(`CSV geëxporteerd: ${count} journeys`, request);
  return paths;
}

export async function saveJourneysJson(request: JourneyExport): Written {
  const path = await askJsonPath(fileStem(request));
  if (!path) return undefined;
  const count = await inTurn(request.profile.id, () => runJob('exportJourneysJson', request, path));
  logExport(`JSON geëxporteerd (${count} journeys)`, request);
  return [path];
}

export async function saveCase(request: JourneyExport, journeyId: string): Written {
  const text = await inTurn(request.profile.id, () => runJob('caseText', request, journeyId));
  // An unknown journey ends like a cancelled dialog, without asking for a place.
  if (!text) return undefined;
  const path = await askJsonPath(`${fileStem(request)}_case_${journeyId}`);
  if (!path) return undefined;
  // The text is complete by now and no longer depends on the data set, so this write needs no
  // turn.
  replaceFile(path, text);
  logExport('JSON geëxporteerd (case)', request);
  return [path];
}

function fileStem({ profile }: JourneyExport): string {
  return `${mainT().callsFile}_${slugify(profile.name)}_${formatDateStamp()}`;
}

function askJsonPath(stem: string): Promise<string | undefined> {
  return askSavePath(mainT().saveJson, `${stem}.json`, JSON_FILTER);
}

function logExport(what: string, { mask }: JourneyExport): void {
  logger.info(`[calls] ${what}${mask ? ', gemaskeerd' : ''}`);
}
