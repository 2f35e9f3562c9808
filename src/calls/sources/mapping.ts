import type { Draft } from '../../core/values';
import { headerKey } from '../csv/headerKey';
import { type CallField, type ColumnMapping, fieldEntries } from './fields';
import type { FileSourceId, ProfileMatch, SourceProfile } from './profile';
import { PROFILES } from './profiles';

const CSV_SOURCES: readonly FileSourceId[] = ['vaac-call-flow', 'tac-direct-routing', 'tac-pstn'];

/** Each header serves one field at most; of two headers with one key, the later is found. */
export function suggestMapping(headers: readonly string[], profile: SourceProfile): ColumnMapping {
  const free = new Map(headers.map((header) => [headerKey(header), header]));
  const mapping: Draft<ColumnMapping> = {};
  for (const [field, aliases] of fieldEntries(profile.columns)) {
    const key = aliases.map(headerKey).find((alias) => free.has(alias));
    if (key === undefined) continue;
    mapping[field] = free.get(key);
    free.delete(key);
  }
  return mapping;
}

/** For a table of no known kind: the first profile to claim a field or a header keeps it. */
export function guessManualMapping(headers: readonly string[]): ColumnMapping {
  const mapping: Draft<ColumnMapping> = {};
  for (const profile of Object.values(PROFILES)) {
    for (const [field, header] of fieldEntries(suggestMapping(headers, profile))) {
      if (!(field in mapping) && !Object.values(mapping).includes(header)) mapping[field] = header;
    }
  }
  return mapping;
}

/** A list that numbers its rows begins anew each week: as ids, they would put its calls in the place of the last ones. */
export function withoutRowNumbers(mapping: ColumnMapping, rowNumberHeaders: readonly string[]): ColumnMapping {
  const isRowNumber = ([field, header]: [CallField, string]) =>
    (field === 'rowId' || field === 'usageId') && rowNumberHeaders.includes(header);
  return Object.fromEntries(fieldEntries(mapping).filter((entry) => !isRowNumber(entry)));
}

export function matchProfile(headers: readonly string[], source: FileSourceId): ProfileMatch {
  const profile = PROFILES[source];
  const matched = fieldEntries(suggestMapping(headers, profile)).map(([field]) => field);
  return {
    source,
    status: profile.status,
    matched,
    missingSignature: profile.signature.filter((field) => !matched.includes(field)),
    score: matched.length / (Object.keys(profile.columns).length || 1),
  };
}

/** The three kinds of CSV export, the best fit first. */
export function detectProfiles(headers: readonly string[]): ProfileMatch[] {
  return CSV_SOURCES.map((source) => matchProfile(headers, source)).sort(
    (left, right) => left.missingSignature.length - right.missingSignature.length || right.score - left.score,
  );
}
