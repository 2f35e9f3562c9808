/** In hertz: E5 rising to B5, and D5 falling to B4. */
const NOTES = { ok: [659.25, 987.77], warn: [587.33, 493.88] } as const;
const SECONDS_BETWEEN_NOTES = 0.13;

let ctx: AudioContext | undefined;

export function playChime(kind: 'ok' | 'warn' = 'ok'): void {
  try {
    ctx ??= new AudioContext();
    const start = ctx.currentTime;
    for (const [index, frequency] of (kind === 'ok' ? NOTES.ok : NOTES.warn).entries()) {
      playNote(ctx, frequency, start + index * SECONDS_BETWEEN_NOTES);
    }
  } catch {
    // A computer without sound is no reason for a message.
  }
}

function playNote(audio: AudioContext, frequency: number, start: number): void {
  const oscillator = audio.createOscillator();
  const volume = audio.createGain();
  oscillator.type = 'sine';
  oscillator.frequency.value = frequency;
  volume.gain.setValueAtTime(0, start);
  volume.gain.linearRampToValueAtTime(0.16, start + 0.02);
  volume.gain.exponentialRampToValueAtTime(0.0001, start + 0.9);
  oscillator.connect(volume).connect(audio.destination);
  oscillator.start(start);
  oscillator.stop(start + 1);
}
