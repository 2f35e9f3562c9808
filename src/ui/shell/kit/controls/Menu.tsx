/*
 * Lets a button drawn by the caller open a list of actions. `Menu` holds the open state and closes
 * the list on a choice, Escape, Tab, a press outside or the loss of focus. `MenuList` shows itself
 * as a popover, takes the focus and leaves the arrow keys to `moveFocus`. An entry reports its
 * click back to `select`, which closes the menu and then runs the action.
 */
import type { LucideIcon } from 'lucide-react';
import { AnimatePresence, motion, useIsPresent } from 'motion/react';
import {
  type FocusEvent,
  type KeyboardEvent,
  type ReactNode,
  useEffect,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { classes } from '../../../../core/text';
import { moveFocus } from './arrowKeys';
import styles from './Menu.module.css';

export interface MenuItem {
  readonly label: string;
  readonly icon?: LucideIcon;
  readonly hint?: string;
  /** Marks an entry that destroys something. */
  readonly tone?: 'fail';
  readonly disabled?: boolean;
  readonly onSelect: () => void;
}

export interface MenuProps {
  /** Draws the button that opens the menu. */
  readonly trigger: (toggle: () => void, open: boolean) => ReactNode;
  /**
   * A 'sep' draws a line between entries.
   */
  readonly items: readonly (MenuItem | 'sep')[];
  readonly align?: 'left' | 'right';
}

export function Menu({ trigger, items, align = 'right' }: MenuProps) {
  const [open, setOpen] = useState(false);
  const container = useRef<HTMLDivElement>(null);
  // The trigger is drawn before the list, so the first button in the container is the trigger,
  // also while the menu is open.
  const triggerButton = () => container.current?.querySelector('button');

  // Set here, so that no caller has to remember them.
  useLayoutEffect(() => {
    // Without a dependency list this runs after every render, so a button that the caller swaps
    // for another gets the attributes too.
    triggerButton()?.setAttribute('aria-haspopup', 'menu');
    triggerButton()?.setAttribute('aria-expanded', String(open));
  });

  useEffect(() => {
    if (!open) return;
    const closeIfOutside = ({ target }: Event) => {
      // A press on the trigger counts as inside. Otherwise it would close the menu here, and the
      // click that follows would open it again.
      if (!(target instanceof Node && container.current?.contains(target))) setOpen(false);
    };
    // Listens in the capture phase, to see a press even if an element further in stops it.
    window.addEventListener('mousedown', closeIfOutside, true);
    return () => window.removeEventListener('mousedown', closeIfOutside, true);
  }, [open]);

  function close() {
    // The list turns inert when it closes, and the focus would be lost with it. On Tab the browser
    // then moves on from the trigger, as its default is not prevented.
    triggerButton()?.focus();
    setOpen(false);
  }

  function onKeyDown(event: KeyboardEvent) {
    // Like a click, these keys must not also activate a card around the menu.
    if (event.key === 'Enter' || event.key === ' ') event.stopPropagation();
    if (!open) return;
    // Stopped only while open, so that Escape closes the menu and nothing around it. With the menu
    // closed it passes through.
    if (event.key === 'Escape') event.stopPropagation();
    if (event.key === 'Escape' || event.key === 'Tab') close();
  }

  function onBlur({ currentTarget, relatedTarget }: FocusEvent) {
    // `relatedTarget` is null when the focus goes to no element, and that also closes the menu.
    if (!currentTarget.contains(relatedTarget)) setOpen(false);
  }

  function select(item: MenuItem) {
    // Closed first, so that an action that moves the focus has the last word.
    close();
    item.onSelect();
  }

  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: it only sees the events of the trigger and the entries
    <div
      ref={container}
      className={styles.container}
      onClick={(event) => event.stopPropagation()}
      onKeyDown={onKeyDown}
      onBlur={onBlur}
    >
      {trigger(() => setOpen(!open), open)}
      <AnimatePresence>{open && <MenuList items={items} align={align} onSelect={select} />}</AnimatePresence>
    </div>
  );
}

interface MenuListProps extends Required<Pick<MenuProps, 'items' | 'align'>> {
  readonly onSelect: (item: MenuItem) => void;
}

function MenuList({ items, align, onSelect }: MenuListProps) {
  const list = useRef<HTMLDivElement>(null);
  const present = useIsPresent();

  // As a popover the list is not clipped by a card or a scrolling area around its trigger.
  useLayoutEffect(() => {
    // During the exit animation the list is still mounted but no longer present, and must not take
    // the focus back.
    if (!present) return;
    list.current?.showPopover();
    list.current?.focus({ preventScroll: true });
  }, [present]);

  return (
    <motion.div
      ref={list}
      role="menu"
      popover="manual"
      tabIndex={-1}
      inert={!present}
      className={classes(styles.list, styles[align])}
      initial={{ opacity: 0, scale: 0.94, y: -4 }}
      animate={{ opacity: 1, scale: 1, y: 0, transition: { type: 'spring', stiffness: 600, damping: 38 } }}
      exit={{ opacity: 0, transition: { duration: 0.1 } }}
      onKeyDown={(event) => moveFocus(event, event.currentTarget, 'column')}
    >
      {/* Separators have no identity, so the place in the list is the key. */}
      {[...items.entries()].map(([place, item]) =>
        item === 'sep' ? <hr key={place} /> : <MenuEntry key={place} item={item} onSelect={onSelect} />,
      )}
    </motion.div>
  );
}

/**
 * Out of the tab order: the arrow keys reach the entries, and skip the disabled ones.
 */
function MenuEntry({ item, onSelect }: { readonly item: MenuItem } & Pick<MenuListProps, 'onSelect'>) {
  return (
    <button
      type="button"
      role="menuitem"
      tabIndex={-1}
      className={styles.entry}
      data-tone={item.tone}
      disabled={item.disabled}
      onClick={() => onSelect(item)}
    >
      {item.icon && <item.icon size={15} />}
      <span className={styles.label}>{item.label}</span>
      {item.hint && <span className={styles.hint}>{item.hint}</span>}
    </button>
  );
}
