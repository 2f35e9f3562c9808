/** The strip from 20 % to 30 % of the window's height. */
const READING_BAND = '-20% 0px -70% 0px';

/** Lights the sidebar link of the section that last entered the band. */
export function bindHighlight(): void {
  if (typeof IntersectionObserver === 'undefined') return;
  const links = [...document.querySelectorAll<HTMLAnchorElement>('.sidebar nav a')];
  const observer = new IntersectionObserver(
    (entries) => {
      const section = entries.findLast((entry) => entry.isIntersecting)?.target;
      if (section) for (const link of links) light(link, link.hash === `#${section.id}`);
    },
    { rootMargin: READING_BAND },
  );
  for (const link of links) {
    const section = document.getElementById(link.hash.slice(1));
    if (section) observer.observe(section);
  }
}

function light(link: HTMLElement, isLit: boolean): void {
  link.style.background = isLit ? 'rgba(255, 255, 255, 0.14)' : '';
  link.style.opacity = isLit ? '1' : '';
}
