/*
 * Shows the customers page: a header with its actions, and below it either an invitation to add
 * the first customer or the toolbar with the listed ones. Whether any profile is stored decides
 * which of the two is mounted. Customers holds the listing and the layout mode, works out whom to
 * show and hands them to the grid or the list. A search that finds nothing gets its own notice,
 * apart from the one for having no customers.
 */
import { Download, Plus, Search, Upload, Users } from 'lucide-react';
import { motion } from 'motion/react';
import { useMemo, useState } from 'react';
import { itemVariants } from '../../shell/appearance/motion';
import { Button } from '../../shell/kit/controls/Button';
import { Card } from '../../shell/kit/layout/cards/Card';
import { catchFocus, useCatchFocus } from '../../shell/kit/layout/catchFocus';
import { EmptyState } from '../../shell/kit/layout/EmptyState';
import { Page } from '../../shell/kit/layout/Page';
import { PageHeader } from '../../shell/kit/layout/PageHeader';
import { useT } from '../../shell/language/useT';
import { useStore } from '../../shell/store/useStore';
import { exportProfiles, importProfiles, openNewCustomer } from '../actions/profiles';
import { CustomerGrid } from './CustomerGrid';
import { CustomerList } from './CustomerList';
import { CustomerToolbar } from './CustomerToolbar';
import { type LayoutMode, readMode, writeMode } from './layoutMode';
import { type Listing, listedCustomers } from './listing';
import { useLastKnownExports } from './status/useLatestExports';

export function ProfilesPage() {
  const texts = useT().profiles;
  // Looks at all stored profiles, not the filtered ones. When it turns true, Customers unmounts
  // and its query, filter and sort are lost.
  const empty = useStore((state) => state.profiles.length === 0);
  const actions = (
    <>
      <Button variant="ghost" disabled={empty} onClick={exportProfiles}>
        <Download />
        {texts.exportBtn}
      </Button>
      <Button variant="ghost" onClick={importProfiles}>
        <Upload />
        {texts.importBtn}
      </Button>
      <Button onClick={openNewCustomer}>
        <Plus />
        {texts.newCustomer}
      </Button>
    </>
  );
  return (
    <Page>
      <PageHeader eyebrow={texts.eyebrow} title={texts.title} description={texts.description} actions={actions} />
      {empty ? <NoCustomers /> : <Customers />}
    </Page>
  );
}

function NoCustomers() {
  const texts = useT().profiles;
  const actions = (
    <>
      <Button ref={catchFocus} onClick={openNewCustomer}>
        <Plus />
        {texts.createCustomer}
      </Button>
      <Button variant="secondary" onClick={importProfiles}>
        <Upload />
        {texts.importBtn}
      </Button>
    </>
  );
  return (
    <Card>
      <EmptyState icon={Users} title={texts.emptyTitle} body={texts.emptyBody} action={actions} />
    </Card>
  );
}

function Customers() {
  const { profiles: texts, lang } = useT();
  const profiles = useStore((state) => state.profiles);
  const latest = useLastKnownExports();
  const [listing, setListing] = useState<Listing>({ query: '', filter: 'all', sort: 'name' });
  // The function itself is passed, so React reads the mode on mounting and not on every render.
  const [mode, setMode] = useState(readMode);
  // While these inputs stay the same, so does the array, and a redraw for another reason neither
  // lists the customers again nor hands useCatchFocus a new value.
  const customers = useMemo(() => listedCustomers(profiles, latest, listing, lang), [profiles, latest, listing, lang]);
  const list = useCatchFocus<HTMLDivElement>(customers);
  // Both layouts take the same customers prop, which lets one stand in for the other.
  const Layout = mode === 'grid' ? CustomerGrid : CustomerList;

  // The state redraws the page now, while writeMode records the choice.
  function chooseMode(chosen: LayoutMode) {
    setMode(chosen);
    writeMode(chosen);
  }

  // A new filter or sort changes the key, as from "all name" to "all recent", so the block
  // remounts and its entrance plays again. The query is left out of the key, or each letter typed
  // would replay it. The tabIndex of -1 lets code focus the block without adding a tab stop.
  return (
    <>
      <CustomerToolbar listing={listing} onListing={setListing} mode={mode} onMode={chooseMode} />
      <motion.div
        ref={list}
        tabIndex={-1}
        key={`${listing.filter} ${listing.sort}`}
        variants={itemVariants}
        initial="hidden"
        animate="show"
      >
        {customers.length > 0 ? (
          <Layout customers={customers} />
        ) : (
          <Card>
            <EmptyState compact icon={Search} title={texts.noneFound} body={texts.adjustFilter} />
          </Card>
        )}
      </motion.div>
    </>
  );
}
