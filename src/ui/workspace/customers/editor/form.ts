/*
 * Converts between a stored customer profile and the values that the sheet edits. formOf fills
 * gaps with empty values, fieldsOf trims the text and turns empty fields back into undefined, and
 * changedFields passes both the opened profile and the form through fieldsOf to keep the
 * differences. No state is kept here.
 */
import { distinct } from '../../../../core/collections';
import { isLang, type Lang } from '../../../../core/languages';
import type { CustomerProfile } from '../../../../core/profiles/record';
import { WHOLE_GUID } from '../../../../core/text';

export const GUID = WHOLE_GUID;
export const EMAIL = /^[^\s@]+@[^\s@]+\.[^\s@]+$/;

export interface ProfileForm {
  readonly name: string;
  readonly tenantDomain: string;
  readonly tenantId: string;
  readonly contactName: string;
  readonly contactEmail: string;
  readonly notes: string;
  readonly logoDataUrl?: string;
  readonly favorite: boolean;
  readonly tags: readonly string[];
  /** Not confirmed yet, but saved all the same. */
  readonly typedTag: string;
  /** Empty for the default. */
  readonly reportLanguage: Lang | '';
}

/** What every section of the sheet gets. */
export interface FormProps {
  readonly form: ProfileForm;
  readonly onChange: (fields: Partial<ProfileForm>) => void;
}

/**
 * A stored language that isLang refuses becomes '' here. changedFields reads the opened profile
 * the same way, so such a language is not a change by itself.
 */
export function formOf(profile: Partial<CustomerProfile>): ProfileForm {
  return {
    name: profile.name ?? '',
    tenantDomain: profile.tenantDomain ?? '',
    tenantId: profile.tenantId ?? '',
    contactName: profile.contactName ?? '',
    contactEmail: profile.contactEmail ?? '',
    notes: profile.notes ?? '',
    logoDataUrl: profile.logoDataUrl,
    favorite: profile.favorite ?? false,
    tags: distinct(profile.tags ?? []),
    typedTag: '',
    reportLanguage: isLang(profile.reportLanguage) ? profile.reportLanguage : '',
  };
}

/** An empty field is never wrong. */
export function looksWrong(value: string, pattern: RegExp): boolean {
  // The pattern must not have the g or y flag: test() would then remember its position between
  // calls.
  return value.trim() !== '' && !pattern.test(value.trim());
}

export function withTypedTag({ tags, typedTag }: ProfileForm): readonly string[] {
  // Drops one trailing comma: "gold, " gives "gold", and a lone "," gives an empty text that adds
  // no tag.
  const tag = typedTag.trim().replace(/,$/, '').trimEnd();
  return tag && !tags.includes(tag) ? [...tags, tag] : tags;
}

/** The form as fields of a profile. An empty one is there without a value, which removes it from the stored profile. */
export function fieldsOf(form: ProfileForm): Partial<CustomerProfile> {
  const tags = withTypedTag(form);
  return {
    name: form.name.trim(),
    tenantDomain: form.tenantDomain.trim() || undefined,
    tenantId: form.tenantId.trim() || undefined,
    contactName: form.contactName.trim() || undefined,
    contactEmail: form.contactEmail.trim() || undefined,
    notes: form.notes.trim() || undefined,
    logoDataUrl: form.logoDataUrl,
    favorite: form.favorite,
    tags: tags.length > 0 ? tags : undefined,
    reportLanguage: form.reportLanguage || undefined,
  };
}

export function changedFields(opened: Partial<CustomerProfile>, form: ProfileForm): Partial<CustomerProfile> {
  // The opened profile makes the same round trip as the form, so a stray space or a missing
  // favorite is no change. The comparison as JSON sees tags by content and order. A cleared field
  // stays in the result as a key with undefined.
  const before = new Map(Object.entries(fieldsOf(formOf(opened))));
  return Object.fromEntries(
    Object.entries(fieldsOf(form)).filter(([key, value]) => JSON.stringify(value) !== JSON.stringify(before.get(key))),
  );
}
