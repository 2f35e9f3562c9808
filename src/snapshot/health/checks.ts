import type { Lang } from '../../core/languages';
import { L } from '../../core/messages/logic';
import { entryOf } from '../../core/values';
import { firstFailedCollector } from '../failedCollector';
import type { HealthCheck, Snapshot } from '../record';
import { type HealthRule, RULES } from './rules';

/** One check per rule, in rule order. The snapshot must be resolved. */
export function runHealthRules(snapshot: Snapshot, lang: Lang = 'nl'): HealthCheck[] {
  return RULES.map((rule) => evaluate(rule, snapshot, lang));
}

/** The name under which the snapshot builders evaluate the rules. */
export const runHealthChecks = runHealthRules;

function evaluate(rule: HealthRule, snapshot: Snapshot, lang: Lang): HealthCheck {
  const { title, description, recommendation } = L(lang).rules[rule.id];
  const head = { id: rule.id, title, description, category: rule.category, recommendation };
  const reason = reasonNotAssessed(rule, snapshot.errors, lang);
  if (reason) return { ...head, severity: 'unknown', count: 0, items: [], reason };
  const items = rule.run(snapshot, lang);
  return { ...head, severity: items.length > 0 ? rule.failsAs : 'pass', count: items.length, items };
}

function reasonNotAssessed(rule: HealthRule, errors: Snapshot['errors'] | undefined, lang: Lang): string | undefined {
  const collector = firstFailedCollector(errors, rule.needs);
  return collector && L(lang).notAssessed(collector, errors?.[collector] ?? '');
}

/** Stored checks in the reader's language. Their items stay as stored, and so does a check of another version. */
export function localizeChecks(checks: readonly HealthCheck[], lang: Lang, errors?: Snapshot['errors']): HealthCheck[] {
  return checks.map((check) => {
    const rule = RULES.find(({ id }) => id === check.id);
    if (!rule) return check;
    const { title, description, recommendation } = L(lang).rules[rule.id];
    const localized = { ...check, title, description, recommendation };
    const reason = check.severity === 'unknown' && reasonNotAssessed(rule, errors, lang);
    return reason ? { ...localized, reason } : localized;
  });
}

export function categoryLabel(category: string, lang: Lang = 'nl'): string {
  return entryOf(L(lang).categories, category) ?? category;
}
