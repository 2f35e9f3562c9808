import { useEffect, useId, useLayoutEffect, useRef, useState } from 'react';
import { createPortal } from 'react-dom';
import styles from './TooltipLayer.module.css';
import { tipPosition } from './tipPosition';

const REST_MS = 350;
/** The tip of a menu's button would cover the open menu. */
const HAS_TIP = '[data-tip]:not([aria-haspopup][aria-expanded="true"])';

/**
 * Shows the `data-tip` of the element that the pointer rests on or that the keyboard reaches, at its `data-tip-side`;
 * a text that is cut short is its own tip. Mounted once, outside everything that scrolls or clips.
 */
export function TooltipLayer() {
  const target = useTipTarget();
  return target && createPortal(<Tooltip target={target} />, document.body);
}

function cutTextAround(element: Element | null): Element | null {
  if (!element || element.matches('input, select')) return null;
  const cut = getComputedStyle(element).textOverflow === 'ellipsis' && element.scrollWidth > element.clientWidth;
  return cut ? element : cutTextAround(element.parentElement);
}

function tipOf(owner: Element): string | null {
  return owner.getAttribute('data-tip') ?? cutTextAround(owner)?.textContent ?? null;
}

function useTipTarget(): Element | null {
  const [shown, setShown] = useState<Element | null>(null);

  useEffect(() => {
    let aimed: Element | null = null;
    let timer: number | undefined;
    const aim = (at: EventTarget | null) => {
      const owner = at instanceof Element ? (at.closest(HAS_TIP) ?? cutTextAround(at)) : null;
      if (owner === aimed) return;
      aimed = owner;
      clearTimeout(timer);
      setShown(null);
      if (owner) timer = window.setTimeout(() => setShown(owner), REST_MS);
    };

    const listening = new AbortController();
    const options = { capture: true, passive: true, signal: listening.signal };
    window.addEventListener('pointerover', ({ target }) => aim(target), options);
    window.addEventListener('pointerout', ({ relatedTarget }) => aim(relatedTarget), options);
    // Only a key that moves the focus asks for a tip, not a dialog that gives the focus back.
    window.addEventListener('keyup', ({ key, target }) => /^(Tab|Arrow)/.test(key) && aim(target), options);
    window.addEventListener(
      'scroll',
      ({ target }) => target instanceof Node && target.contains(aimed) && aim(null),
      options,
    );
    for (const type of ['pointerdown', 'keydown']) window.addEventListener(type, () => aim(null), options);
    return () => {
      listening.abort();
      clearTimeout(timer);
    };
  }, []);

  return shown;
}

/** Follows a tip that changes while it shows, and goes when its element does. */
function useTipText(target: Element): string | null {
  const [text, setText] = useState<string | null>(null);

  useLayoutEffect(() => {
    const read = () => setText(target.isConnected ? tipOf(target) : null);
    const observer = new MutationObserver(read);
    observer.observe(document.body, { subtree: true, childList: true, attributeFilter: ['data-tip'] });
    read();
    return () => observer.disconnect();
  }, [target]);

  return text;
}

function Tooltip({ target }: { readonly target: Element }) {
  const id = useId();
  const bubble = useRef<HTMLDivElement>(null);
  const text = useTipText(target);

  useLayoutEffect(() => {
    if (!text || !bubble.current) return;
    const wanted = target.getAttribute('data-tip-side');
    const side = wanted === 'bottom' || wanted === 'right' ? wanted : 'top';
    const view = { width: innerWidth, height: innerHeight };
    bubble.current.showPopover();
    const { left, top } = tipPosition(
      target.getBoundingClientRect(),
      bubble.current.getBoundingClientRect(),
      view,
      side,
    );
    bubble.current.style.translate = `${left}px ${top}px`;

    if (target.hasAttribute('aria-describedby') || target.ariaLabel === text) return;
    target.setAttribute('aria-describedby', id);
    return () => target.removeAttribute('aria-describedby');
  }, [target, text, id]);

  return (
    text && (
      <div ref={bubble} id={id} role="tooltip" popover="manual" className={styles.tip}>
        {text}
      </div>
    )
  );
}
