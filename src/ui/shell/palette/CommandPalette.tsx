/*
 * Lets the user search all commands and run one by keyboard or mouse. The command list is built
 * from the customers, history and texts, then narrowed and ordered for the query, and the
 * resulting flat list of rows drives both the picker and the display. Picking a row by either
 * route ends in launch, which records the command, closes the palette and runs it.
 */
import { RotateCcwClock, Search } from 'lucide-react';
import { motion } from 'motion/react';
import { type ComponentProps, type MouseEvent, useMemo, useState } from 'react';
import { groupBy } from '../../../core/collections';
import { classes } from '../../../core/text';
import { Kbd } from '../kit/controls/Kbd';
import { IconChip } from '../kit/layout/IconChip';
import { Dialog } from '../kit/overlays/Dialog';
import { useT } from '../language/useT';
import { store, useStore } from '../store/useStore';
import styles from './CommandPalette.module.css';
import { type PaletteCommand, paletteCommands } from './commands';
import { PickerRow } from './PickerRow';
import { shownCommands } from './ranking';
import { pushRecent, readRecent } from './recent';
import { usePicker } from './usePicker';

const close = () => store().setPaletteOpen(false);

/**
 * The command runs last, when the palette has already been told to close, so whatever it opens
 * comes after that. Its result is ignored, so a command has to deal with its own failures.
 */
function launch(command: PaletteCommand): void {
  pushRecent(command.id);
  close();
  command.run();
}

export function CommandPalette() {
  const { shell } = useT();
  const open = useStore((state) => state.paletteOpen);
  return (
    <Dialog open={open} onClose={close} width={640} top label={shell.palette.label}>
      <CommandSearch />
    </Dialog>
  );
}

function useRows(query: string): PaletteCommand[] {
  const t = useT();
  const profiles = useStore((state) => state.profiles);
  const history = useStore((state) => state.history);
  // Kept apart from the ranking below, so typing ranks the existing commands again without
  // rebuilding them. Both memos rely on useT giving the same object as long as the language stays
  // the same.
  const commands = useMemo(() => paletteCommands(profiles, history, t), [profiles, history, t]);
  // The recent commands are not a dependency: they are read again only when the commands, query or
  // texts change.
  return useMemo(() => shownCommands(commands, query, t.shell.palette.groups, readRecent()), [commands, query, t]);
}

function CommandSearch() {
  const { palette } = useT().shell;
  const [query, setQuery] = useState('');
  const rows = useRows(query);
  // The picker counts positions in the flat list, while the rows are drawn per group, so rows of
  // one group must be adjacent in the list for the arrow keys to follow the screen. Each row finds
  // its position by object, not by id, because one command can stand under both the recent ones
  // and its own group.
  const { fieldProps, listProps, rowProps } = usePicker({ rows, wraps: true, onPick: launch });
  return (
    <>
      <div className={styles.search}>
        <Search size={18} />
        <input
          {...fieldProps}
          aria-label={palette.label}
          placeholder={palette.placeholder}
          spellCheck={false}
          value={query}
          onChange={(event) => setQuery(event.target.value)}
        />
        <Kbd>Esc</Kbd>
      </div>
      <motion.div {...listProps} className={styles.list} aria-label={palette.results(rows.length)} layoutScroll>
        {[...groupBy(rows, ({ group }) => group)].map(([group, commands]) => (
          <fieldset key={group} className={styles.group}>
            <legend className="eyebrow">{palette.groups[group]}</legend>
            {commands.map((command) => (
              <CommandRow key={command.id} command={command} {...rowProps(rows.indexOf(command))} />
            ))}
          </fieldset>
        ))}
      </motion.div>
      {rows.length === 0 && (
        <p className={styles.nothing}>
          <RotateCcwClock size={22} />
          {palette.noResult(query)}
        </p>
      )}
      <div className={styles.footer}>
        <span>
          <Kbd>↑</Kbd>
          <Kbd>↓</Kbd>
          {palette.navigate}
        </span>
        <span>
          <Kbd>↵</Kbd>
          {palette.run}
        </span>
        <span aria-live="polite">{palette.results(rows.length)}</span>
      </div>
    </>
  );
}

function CommandRow({ command, ...row }: ComponentProps<typeof PickerRow> & { readonly command: PaletteCommand }) {
  // Preventing the default keeps focus in the search field when a row is pressed. That holds for
  // every mouse button, but only the main one launches the command.
  const onMouseDown = (event: MouseEvent) => {
    event.preventDefault();
    if (event.button === 0) launch(command);
  };
  return (
    <PickerRow {...row} className={styles.row} onMouseDown={onMouseDown}>
      <IconChip icon={command.icon} tone={row.active ? 'accent' : 'neutral'} size="sm" />
      <span className={classes(styles.label, 'truncate')}>{command.label}</span>
      {command.hint && <span className={classes(styles.hint, 'truncate faint')}>{command.hint}</span>}
    </PickerRow>
  );
}
