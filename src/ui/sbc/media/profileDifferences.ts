import { lc } from '../../../core/text';
import { objectsOf } from '../../../sbc/accessors';
import type { SbcField, SbcImport, SbcObject } from '../../../sbc/record';
import { cellsOf } from '../objects/tableRows';

export interface SbcProfileDifferences {
  readonly profiles: readonly SbcObject[];
  /** The settings whose values are not all the same, in the order of the first profile. */
  readonly keys: readonly string[];
}

export interface ProfileSetting {
  readonly key: string;
  /** One for each profile. */
  readonly cells: readonly (SbcField | undefined)[];
  readonly differs: boolean;
}

export function profileDifferences(result: SbcImport): SbcProfileDifferences {
  const profiles = objectsOf(result, 'IpProfile');
  const differing = profileSettings(profiles).filter(({ cells, differs }) => differs && !cells[0]?.masked);
  return { profiles, keys: differing.map(({ key }) => key) };
}

/** Every column that the first profile has in the file, but for its name. */
export function profileSettings(profiles: readonly SbcObject[]): ProfileSetting[] {
  const keys = (profiles[0]?.fields ?? [])
    .filter(({ key, state }) => state !== 'not-in-file' && lc(key) !== 'profilename')
    .map(({ key }) => key);
  const byProfile = profiles.map((profile) => cellsOf(profile, keys));
  return keys.map((key, place) => {
    const cells = byProfile.map((own) => own[place]);
    return { key, cells, differs: new Set(cells.map((cell) => cell?.text ?? '')).size > 1 };
  });
}
