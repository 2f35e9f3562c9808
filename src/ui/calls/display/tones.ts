/*
 * Maps outcome classes and coverage statuses to badge tones. Both records are keyed by the full
 * union, so a new class or status does not compile until it has a tone.
 */
import type { CoverageStatus } from '../../../calls/journeys/analysis/coverage';
import type { OutcomeClass } from '../../../calls/journeys/vocabulary';
import type { Tone } from '../../shell/kit/tone';

export const OUTCOME_TONE: Readonly<Record<OutcomeClass, Tone>> = {
  'agent-answered': 'ok',
  connected: 'info',
  abandoned: 'warn',
  overflow: 'warn',
  timeout: 'warn',
  'no-agents': 'warn',
  voicemail: 'info',
  transferred: 'info',
  'ended-in-aa': 'neutral',
  failed: 'fail',
  'not-connected': 'neutral',
  other: 'neutral',
  unknown: 'neutral',
};

/**
 * Adds two states that CoverageStatus lacks: not checked, and access denied.
 */
export const STATUS_TONE: Readonly<Record<CoverageStatus | 'not-checked' | 'access-denied', Tone>> = {
  'not-checked': 'neutral',
  'access-denied': 'fail',
  'no-data': 'neutral',
  'empty-source': 'warn',
  partial: 'warn',
  stale: 'warn',
  'complete-for-period': 'ok',
  'confirmed-zero': 'ok',
};
