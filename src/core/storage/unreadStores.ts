/** A later good read does not clear the mark: the next write may still stem from the read that failed. */
const unread = new Set<string>();

/** Those that the user has not heard about. */
const untold = new Set<string>();

export function isUnread(path: string): boolean {
  return unread.has(path);
}

export function markUnread(path: string): void {
  if (!unread.has(path)) untold.add(path);
  unread.add(path);
}

/** The store holds something new now. */
export function markReplaced(path: string): void {
  unread.delete(path);
}

/** The stores that could not be read, each of them once. */
export function takeUntoldStores(): string[] {
  const paths = [...untold];
  untold.clear();
  return paths;
}
