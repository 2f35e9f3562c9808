import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { norm } from '../../core/text';
import { entryOf } from '../../core/values';

/** A Windows time-zone id as a reader knows it: "Brussels (CET)" for "Romance Standard Time". */
export function timeZoneText(zone: string | undefined, lang: Lang = 'nl'): string | undefined {
  if (!zone) return undefined;
  return entryOf(L(lang).timeZones, norm(zone)) ?? zone.replace(/ Standard Time$/i, '');
}
