import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { entryOf } from '../../core/values';
import type { HealthCheck, Snapshot } from '../record';
import { type HealthRule, notCollected, RULES } from './rules';

/** One check per rule, in rule order. The snapshot must be resolved. */
export function runHealthRules(snapshot: Snapshot, lang: Lang = 'nl'): HealthCheck[] {
  return RULES.map((rule) => evaluate(rule, snapshot, lang));
}

/** The name under which the snapshot builders evaluate the rules. */
export const runHealthChecks = runHealthRules;

function evaluate(rule: HealthRule, snapshot: Snapshot, lang: Lang): HealthCheck {
  const { title, description, recommendation } = L(lang).rules[rule.id];
  const head = { id: rule.id, title, description, category: rule.category, recommendation };
  const missing = notCollected(snapshot.errors, rule.needs, lang);
  const items = missing ? [] : rule.run(snapshot, lang);
  if (items.length > 0) return { ...head, severity: rule.failsAs, count: items.length, items };
  const reason = missing ?? (rule.doubt?.arises(snapshot) ? rule.doubt.reason(snapshot.errors, lang) : undefined);
  return { ...head, severity: reason ? 'unknown' : 'pass', count: 0, items, ...(reason && { reason }) };
}

/** Stored checks in the reader's language. Their items stay as stored, and so does a check of another version. */
export function localizeChecks(checks: readonly HealthCheck[], lang: Lang, errors?: Snapshot['errors']): HealthCheck[] {
  return checks.map((check) => {
    const rule = RULES.find(({ id }) => id === check.id);
    if (!rule) return check;
    const { title, description, recommendation } = L(lang).rules[rule.id];
    const localized = { ...check, title, description, recommendation };
    if (check.severity !== 'unknown' || !errors) return localized;
    const reason = notCollected(errors, rule.needs, lang) ?? rule.doubt?.reason(errors, lang);
    return reason ? { ...localized, reason } : localized;
  });
}

export function categoryLabel(category: string, lang: Lang = 'nl'): string {
  return entryOf(L(lang).categories, category) ?? category;
}
