/*
 * Offers a searchable list of customers and leads to the export page of the one picked. A customer
 * whose export is running is offered above the list, and a search without result offers to create
 * a customer instead. Rows, banner and keyboard all go through pick, so they close the dialog in
 * the same way.
 */
import { Plus, Rocket, Search, Star } from 'lucide-react';
import { motion } from 'motion/react';
import { type ComponentProps, useMemo, useState } from 'react';
import type { CustomerProfile } from '../../../core/profiles/record';
import { Avatar } from '../kit/brand/Avatar';
import { Button } from '../kit/controls/Button';
import { TextInput } from '../kit/fields/TextInput';
import { LiveDot } from '../kit/figures/LiveDot';
import { Dialog } from '../kit/overlays/Dialog';
import { DialogHeader } from '../kit/overlays/DialogHeader';
import { relativeTime } from '../language/format';
import { useT } from '../language/useT';
import { exportingCustomer } from '../store/exportingCustomer';
import { store, useStore } from '../store/useStore';
import { PickerRow } from './PickerRow';
import styles from './QuickExportDialog.module.css';
import { quickExportList } from './quickExportList';
import { usePicker } from './usePicker';

const close = () => store().setQuickExportOpen(false);

/**
 * Takes the whole profile because the picker hands over the row it was given, though only the id
 * is used.
 */
function pick({ id }: CustomerProfile): void {
  close();
  store().prepareExport(id);
}

/** Leads to a customer's export page; the export itself is started there. */
export function QuickExportDialog() {
  const { exporting } = useT();
  const open = useStore((state) => state.quickExportOpen);
  return (
    <Dialog open={open} onClose={close} width={520} top label={exporting.quickTitle}>
      <DialogHeader icon={Rocket} tone="accent" title={exporting.quickTitle} description={exporting.quickBody} />
      <RunningBanner />
      <CustomerSearch />
    </Dialog>
  );
}

function RunningBanner() {
  const { exporting } = useT();
  // The selector yields the customer itself, so the banner appears and goes with the export,
  // without state of its own.
  const customer = useStore(exportingCustomer);
  if (!customer) return null;
  return (
    <button type="button" className={styles.running} onClick={() => pick(customer)}>
      <LiveDot />
      <span>
        {exporting.quickRunningA} <strong>{customer.name}</strong> {exporting.quickRunningB}
      </span>
    </button>
  );
}

function CustomerSearch() {
  const t = useT();
  const profiles = useStore((state) => state.profiles);
  const [query, setQuery] = useState('');
  // Filtering and sorting run again only when the customers or the query change, not when the
  // active row moves.
  const rows = useMemo(() => quickExportList(profiles, query), [profiles, query]);
  // The list is drawn in the order of rows without groups, so the position in the map below is
  // also the picker's position.
  const { fieldProps, listProps, rowProps } = usePicker({ rows, wraps: false, onPick: pick });
  // An empty list has two causes with different texts: no customer matches the query, or there are
  // no customers yet.
  const { searchCustomer, noneFound, noCustomers } = t.exporting;
  return (
    <>
      <div className={styles.search}>
        <TextInput
          {...fieldProps}
          icon={Search}
          aria-label={searchCustomer}
          placeholder={searchCustomer}
          value={query}
          onChange={setQuery}
        />
      </div>
      <motion.div {...listProps} className={styles.list} aria-label={t.shell.views.profiles} layoutScroll>
        {rows.map((profile, position) => (
          <CustomerRow key={profile.id} profile={profile} {...rowProps(position)} />
        ))}
      </motion.div>
      {rows.length === 0 && <NoMatch text={profiles.length > 0 ? noneFound : noCustomers} name={query.trim()} />}
    </>
  );
}

/**
 * The click handler stands after the spread row props, so it wins over one that came with them. An
 * absent or empty tenant domain shows the text about login instead, and a customer without an
 * export gets "never" from relativeTime.
 */
function CustomerRow({ profile, ...row }: ComponentProps<typeof PickerRow> & { readonly profile: CustomerProfile }) {
  const { exporting, profiles } = useT();
  return (
    <PickerRow {...row} className={styles.row} onClick={() => pick(profile)}>
      <Avatar profile={profile} size={32} />
      <span className={styles.words}>
        <span className={styles.name}>
          <span className="truncate">{profile.name}</span>
          {profile.favorite && <Star size={12} role="img" aria-label={profiles.favorite} />}
        </span>
        <span className="truncate faint">
          {profile.tenantDomain || exporting.tenantOnLogin} · {exporting.lastExport(relativeTime(profile.lastExportAt))}
        </span>
      </span>
    </PickerRow>
  );
}

/**
 * The name is the trimmed query, so a search for a customer who does not exist yet becomes the
 * name in the new editor. With nothing typed, the button shows its general label.
 */
function NoMatch({ text, name }: { readonly text: string; readonly name: string }) {
  const { exporting } = useT();
  const create = () => {
    // The dialog is told to close before the editor opens, in the same order as in pick.
    close();
    store().openEditor({ name });
  };
  return (
    <div className={styles.nothing}>
      <p className="muted" role="status">
        {text}
      </p>
      <Button variant="secondary" size="sm" onClick={create}>
        <Plus />
        <span className="truncate">{name ? exporting.createNamed(name) : exporting.createCustomer}</span>
      </Button>
    </div>
  );
}
