const INTERRUPTIONS = ['wheel', 'pointerdown', 'keydown', 'blur'];

/**
 * What lies between here and a chapter has a guessed height until it is drawn, so that the way there ends beside it.
 * Going once more from where the scrolling ended arrives, unless the reader has taken over.
 */
export function bindLinks(): void {
  addEventListener('click', ({ target }) => {
    const link = target instanceof Element && target.closest<HTMLAnchorElement>('a[href^="#"]');
    const chapter = link && document.getElementById(link.hash.slice(1));
    if (!chapter) return;
    const takenOver = new AbortController();
    const { signal } = takenOver;
    for (const type of INTERRUPTIONS) addEventListener(type, () => takenOver.abort(), { signal });
    addEventListener(
      'scrollend',
      () => {
        takenOver.abort();
        chapter.scrollIntoView({ behavior: 'instant' });
      },
      { signal },
    );
  });
}
