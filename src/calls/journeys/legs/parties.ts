/*
 * Reads the parties and voice applications that a row names. A party is classed by the shape of
 * its text unless the caller gives a kind, and phone numbers lose their punctuation. An
 * application is looked up in the configuration by GUID, account or name, and the result records
 * the field it came from.
 */
import { definedFields } from '../../../core/values';
import { type ConfigIndex, lookup } from '../configIndex';
import { clean, isGuid, isSourceMasked } from '../sourceText';
import type { Evidence } from '../vocabulary';
import type { CallParty, PartyKind, VoiceAppRef } from './record';

/**
 * Admits asterisks so that a partly masked number still counts as a phone.
 */
const PHONE = /^\+?[\d\s*().-]{3,}$/;
const PHONE_PUNCTUATION = /[\s().-]/g;
const E164 = /^\+\d{8,15}$/;

/** Without a `kind`, the text's own shape decides. */
export function identityOf(
  text: string | undefined,
  field: string,
  evidence: Evidence = 'observed',
  kind?: PartyKind,
): CallParty | undefined {
  // Nearly every number is written just so.
  if (text && !kind && E164.test(text))
    return { kind: 'phone', value: text, sourceMasked: false, e164: true, field, evidence };
  // " TEL:+32 (2) 555-01.00" loses its space and prefix here and its punctuation below, giving
  // `+3225550100`.
  const written = clean(text).replace(/^tel:/i, '');
  if (!written) return undefined;
  const partyKind = kind ?? kindOf(written);
  const phone = partyKind === 'phone';
  const value = phone ? written.replace(PHONE_PUNCTUATION, '') : written;
  return {
    kind: partyKind,
    value,
    sourceMasked: isSourceMasked(written),
    e164: phone && E164.test(value),
    field,
    evidence,
  };
}

function kindOf(written: string): PartyKind {
  if (PHONE.test(written)) return 'phone';
  return written.includes('@') ? 'user' : 'unknown';
}

/** The reports write a bare GUID, in either column, for an application whose name they lack. */
export function voiceApp(
  kind: 'aa' | 'cq',
  nameText: string | undefined,
  accountText: string | undefined,
  nameField: string,
  accountField: string,
  config?: ConfigIndex,
): VoiceAppRef | undefined {
  const name = clean(nameText);
  const account = clean(accountText);
  if (!name && !account) return undefined;
  // The name is tried first, so its GUID wins if both columns hold one.
  const guid = [name, account].find(isGuid);
  // The GUID is looked up without a kind, so it may find an entry of the other kind. Account and
  // name are looked up within the given kind.
  const entry = lookup(config, guid) ?? lookup(config, account, kind) ?? lookup(config, name, kind);
  return definedFields<VoiceAppRef>({
    kind: guid && !entry ? 'unknownApp' : kind,
    name: readable(name),
    resourceAccount: readable(account),
    guid: guid?.toLowerCase(),
    field: account ? accountField : nameField,
    evidence: 'observed',
    configRef: entry?.identity,
    configKind: entry?.kind,
  });
}

function readable(text: string): string | undefined {
  // A GUID is not passed off as a name or account; it is reported in `guid` instead.
  return text && !isGuid(text) ? text : undefined;
}
