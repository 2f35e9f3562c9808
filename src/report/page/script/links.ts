const INTERRUPTIONS = ['wheel', 'pointerdown', 'keydown', 'blur'];
const PAUSE_FRAMES = 10;

/**
 * What lies between here and a chapter has a guessed height until it is drawn, so that the way there ends beside it.
 * Going once more from where the scrolling ended arrives, unless the reader has taken over.
 */
export function bindLinks(): void {
  if (!('onscrollend' in window)) tellScrollEnd();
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

/**
 * Not every Safari has the event. There, a pause in the scrolling counts as its end. It is measured in frames, because a
 * busy page can draw none for a while and still be on its way.
 */
function tellScrollEnd(): void {
  let framesLeft = 0;
  const countDown = () => {
    framesLeft -= 1;
    if (framesLeft > 0) requestAnimationFrame(countDown);
    else dispatchEvent(new Event('scrollend'));
  };
  addEventListener('scroll', () => {
    if (framesLeft === 0) requestAnimationFrame(countDown);
    framesLeft = PAUSE_FRAMES;
  });
}
