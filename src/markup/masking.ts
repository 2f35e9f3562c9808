import { normalizePhone, phoneText } from '../core/text';
import { displayStr } from '../snapshot/parsing/readers';
import { nameKey, sharesName } from './nameWords';

const WORD = /\p{L}[\p{L}\p{M}'’-]+/gu;
const IN_BRACKETS = /\s*\([^)]*\)?/g;
const EMAIL_ADDRESS = /[\w.+-]+@[\w.-]+/g;
const NUMBER_IN_TEXT = /\+?\d[\d\s]{6,}\d/g;
const ONLY_A_NUMBER = /^\+?\d[\d\s]{6,}$/;
const ONLY_AN_ADDRESS = /^\S+@\S+$/;
const LINE_URI = /^(?:tel:)?\+?\d[\d\s().-]*(?:;.*)?$/i;
const ONLY_A_NAME = /^[A-Za-zÀ-ÿ'-]+(?:\s+[A-Za-zÀ-ÿ'-]+){1,3}$/;
/** How tenants commonly name their attendants, queues and resource accounts. */
const SERVICE_PREFIX = /^(?:AA|CQ|RA)[-\s]/i;

// On only while a masked report is being built.
let masking = false;
let knownPeople: ReadonlySet<string> = new Set();

/** `people` are names that count as a person's wherever a call is sent to them, whatever they look like. */
export function setMasking(on: boolean, people: readonly string[] = []): void {
  masking = on;
  knownPeople = new Set(people.map(nameKey).filter(Boolean));
}

export function isMasking(): boolean {
  return masking;
}

/** "Anna de Wit (student)" becomes "A. D. W.". */
export function person(name: unknown): string {
  const text = displayStr(name);
  if (!masking || !text) return text;
  if (text.includes('@')) return email(text);
  return text.replace(IN_BRACKETS, '').match(/\S+/g)?.map(initialOf).join(' ') ?? '—';
}

export function email(value: unknown): string {
  const text = displayStr(value);
  return masking ? maskEmail(text) : text;
}

export function phone(value: unknown): string {
  const number = displayStr(value);
  return masking ? hideLastDigits(normalizePhone(number)) : phoneText(number);
}

/** "anna@example.be" becomes "a***@example.be". */
export function maskEmail(text: string): string {
  const [mailbox = '', domain] = text.split('@', 2);
  return domain === undefined ? text : `${firstCharacter(mailbox)}***@${domain}`;
}

/** "+3225550123" becomes "+3225550***". Short numbers stay. */
export function hideLastDigits(number: string): string {
  const line = withoutExtension(number);
  return line.length >= 6 ? `${line.slice(0, -3)}***` : line;
}

/** Behind an extension, the stars would hide that and leave the number whole. */
export function withoutExtension(number: string): string {
  const [line = ''] = number.split(';');
  return line;
}

/** Shortens every word of a list of names; its separators stay. */
export function maskNames(list: string): string {
  return masking ? list.replace(WORD, initialOf) : list;
}

/** For a text of unknown kind: its shape decides whether it counts as an address, a number or a name. */
export function maskItem(value: string): string {
  if (!masking) return value;
  if (value.includes('@')) return value.replace(EMAIL_ADDRESS, email);
  if (ONLY_A_NUMBER.test(value.trim())) return compactPhone(value);
  return ONLY_A_NAME.test(value.trim()) && !SERVICE_PREFIX.test(value) ? person(value) : value;
}

/** For a name that stays readable unless it is a person's: a group's mailbox, an attendant, a menu key that calls nobody. */
export function maskMailbox(name: string): string {
  return standsForPerson(name) ? person(name) : name;
}

/** For the label of a menu key that calls a person, whose name is empty where nothing tells it. */
export function maskKeyLabel(label: string, callee: string): string {
  return !callee || sharesName(label, callee) ? person(label) : maskMailbox(label);
}

/** For an operator, who can be a person or an outside number. */
export function maskOperator(text: string): string {
  return masking && LINE_URI.test(text) ? compactPhone(text) : person(text);
}

/** For whatever a call can be sent to: a person, a number, an attendant or a queue. */
export function maskDestination(text: string): string {
  if (!masking) return phoneText(text);
  if (standsForPerson(text)) return person(text);
  return LINE_URI.test(text) ? compactPhone(text) : maskItem(text);
}

function standsForPerson(text: string): boolean {
  return knownPeople.has(nameKey(text)) || ONLY_AN_ADDRESS.test(text);
}

/** The phone numbers inside a sentence. They lose their inner blanks in every report. */
export function maskNumbers(text: string): string {
  return text.replace(NUMBER_IN_TEXT, compactPhone);
}

/** A whole character, also where that takes two UTF-16 units. */
export function firstCharacter(text: string): string {
  const [first = ''] = text;
  return first;
}

function initialOf(word: string): string {
  return `${firstCharacter(word).toUpperCase()}.`;
}

function compactPhone(number: string): string {
  return phone(number.replace(/\s/g, ''));
}
