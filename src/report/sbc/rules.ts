/*
 * Turns the routing rules and the number rules of an SBC into HTML chapters, each a heading with a
 * count and a table. Routing rules are looked up by the ids in result.routing, while number rules
 * are handed in ready for display. An empty list gives an empty string, so the chapter leaves no
 * heading behind. Conditions in both tables end up in the same formatter, which keeps their look
 * equal.
 */
import { breakable } from '../../markup/lineBreaks';
import { criteriaOf, field, objectsByIds } from '../../sbc/accessors';
import { ABSENT } from '../../sbc/alignment/checkValues';
import type { SbcNumberAction, SbcNumberRule } from '../../sbc/peers/numberRules';
import type { SbcField, SbcImport, SbcObject } from '../../sbc/record';
import { alternativeOf, CRITERIA } from '../../sbc/routingRules';
import { cell, description, enumLabel, esc, faint, heading, lines, mono, table } from './parts';
import type { ChapterTexts } from './texts';

export function routingBlock(result: SbcImport, t: ChapterTexts): string {
  const rules = objectsByIds(result, result.routing);
  if (rules.length === 0) return '';
  // The first cell is the place in result.routing counted from 1, and the rule's own index stands
  // under its name, so the two numbers may differ.
  const rows = rules.map((rule, position) => [
    `${position + 1}`,
    lines(breakable(rule.name), faint(`index ${rule.index}`)),
    cell(field(rule, 'SrcIPGroupName')),
    filledCell(rule, 'DestIPGroupName') ?? faint(ABSENT),
    lines(...criteriaOf(rule, CRITERIA).map(labelledCondition)) || faint(t.all),
    destination(rule),
  ]);
  return heading(t.routing, rules.length) + description(t.routingNote) + table('rules', t.routeCols, rows);
}

function destination(rule: SbcObject): string {
  const facts = ['IPGroupSetName', 'DestAddress', 'InternalAction'].map((key) => filledCell(rule, key));
  const alternative = alternativeOf(rule);
  return lines(cell(field(rule, 'DestType')), ...facts, alternative && labelledCondition(alternative));
}

export function numbersBlock(rules: readonly SbcNumberRule[], t: ChapterTexts): string {
  if (rules.length === 0) return '';
  // An undefined `from` becomes ABSENT, and the arrow appears only with a non-empty `to`: "10"
  // alone stays "10", with "20" it reads "10 → 20".
  const rows = rules.map(({ dir, item, from, to, match, actions }, position) => [
    `${position + 1}`,
    lines(esc(dir === 'in' ? t.dirIn : t.dirOut), item && cell(item)),
    breakable(`${from ?? ABSENT}${to ? ` → ${to}` : ''}`),
    lines(...match.map(condition)) || faint(t.all),
    esc(actions.map((action) => actionText(action, t)).join(' · ')) || faint(ABSENT),
  ]);
  return heading(t.numbers, rules.length) + table('rules', t.numberCols, rows);
}

/**
 * Returns plain text chosen by the action's kind. The caller must escape it, as numbersBlock does
 * after joining the actions of a rule.
 */
export function actionText({ kind, value }: SbcNumberAction, t: ChapterTexts): string {
  return t.act[kind](value);
}

function labelledCondition(criterion: SbcField): string {
  return condition(criterion) + enumLabel(criterion.enumLabel);
}

function condition({ key, text }: SbcField): string {
  return `${faint(key)} ${mono(text)}`;
}

/**
 * Gives undefined unless the field exists in state 'value', so that callers can pick their own
 * fallback with ??.
 */
function filledCell(rule: SbcObject, key: string): string | undefined {
  const found = field(rule, key);
  return found?.state === 'value' ? cell(found) : undefined;
}
