/*
 * Turns a block and its menu ports into the text on the block, its accessible name and its
 * tooltip.
 */
import type { LogicTexts } from '../../../core/messages/logic';
import { phoneText } from '../../../core/text';
import type { CircuitNode, MenuPort } from '../../../models/circuit/model';

type FlowTexts = LogicTexts['flow'];

export function keyCap(key: string): string {
  return key === 'auto' ? '↻' : key;
}

/** What stands beside the key cap. */
export function portText({ key, hint }: MenuPort, texts: FlowTexts): string {
  return key === 'auto' ? texts.auto : (hint ?? texts.key(key));
}

/**
 * Empty parts drop out, so neither the joined name nor the tooltip gets a blank entry.
 */
export function blockLines({ label, sub, note }: CircuitNode): string[] {
  return [phoneText(label), sub ?? '', note ?? ''].filter(Boolean);
}

export function blockTip(node: CircuitNode, texts: FlowTexts): string {
  // Key 2 with the hint 'Sales' reads '2: Sales'.
  const ports = (node.ports ?? []).map(({ key, hint }) =>
    hint ? `${key === 'auto' ? texts.auto : key}: ${hint}` : texts.key(key),
  );
  return [...blockLines(node), ...ports].join('\n');
}
