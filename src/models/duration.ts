/** "2 min" or "90 s", the same in every language. */
export function compactSeconds(duration: number): string {
  return duration >= 60 && duration % 60 === 0 ? `${duration / 60} min` : `${duration} s`;
}

export { compactSeconds as seconds };
