import { compareText } from './text';

export const MINUTE_MS = 60_000;
export const DAY_MS = 86_400_000;

export function nowIso(): string {
  return new Date().toISOString();
}

/** Orders ISO times from the latest to the earliest; an empty text comes last. */
export function latestFirst(left: string, right: string): number {
  return compareText(right, left);
}

export function twoDigits(value: number): string {
  return String(value).padStart(2, '0');
}

/** The local calendar date as YYYYMMDD; today when no time is given. */
export function formatDateStamp(iso?: string): string {
  const date = iso ? new Date(iso) : new Date();
  return `${date.getFullYear()}${twoDigits(date.getMonth() + 1)}${twoDigits(date.getDate())}`;
}

export function sleep(milliseconds: number): Promise<void> {
  return new Promise((resolve) => setTimeout(resolve, milliseconds));
}
