import { firstCharacter } from './masking';

// Apart from the blocks, whose text tables would otherwise be bundled into the report's overlay script.

/** Plain text, still to be escaped. */
export function agentInitials(name = ''): string {
  const pieces = name.match(/[^\s.@_-]+/g);
  return pieces?.slice(0, 2).map(firstCharacter).join('').toUpperCase() ?? '?';
}
