export type Tone = 'ok' | 'warn' | 'fail' | 'info' | 'neutral';

export function scoreTone(score: number): 'ok' | 'warn' | 'fail' {
  if (score >= 75) return 'ok';
  return score >= 55 ? 'warn' : 'fail';
}
