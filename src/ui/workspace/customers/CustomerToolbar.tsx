/*
 * Offers the search, filter, sort and layout controls above the customers. It keeps no listing
 * state of its own: the current listing and mode come in as props, and a change goes out through
 * onListing or onMode for the owner to pass back down. A listing change copies the current one and
 * replaces a single field, so choosing another filter keeps the query and the sort.
 */
import { ArrowUpDown, LayoutGrid, List } from 'lucide-react';
import { Chip } from '../../shell/kit/controls/Chip';
import { Segmented } from '../../shell/kit/controls/Segmented';
import { SearchField } from '../../shell/kit/fields/SearchField';
import { Select } from '../../shell/kit/fields/Select';
import { useT } from '../../shell/language/useT';
import { useStore } from '../../shell/store/useStore';
import styles from './CustomerToolbar.module.css';
import type { LayoutMode } from './layoutMode';
import { type CustomerSort, countOf, type Listing } from './listing';

/**
 * Sets the order of the chips. Each name must be a filter that countOf accepts and must have a
 * caption in the texts.
 */
const CHIPS = ['all', 'favorites', 'attention', 'never'] as const;

export interface CustomerToolbarProps {
  readonly listing: Listing;
  /**
   * Receives a whole listing, not just the field that changed.
   */
  readonly onListing: (listing: Listing) => void;
  readonly mode: LayoutMode;
  readonly onMode: (mode: LayoutMode) => void;
}

export function CustomerToolbar({ listing, onListing, mode, onMode }: CustomerToolbarProps) {
  const texts = useT().profiles;
  // The chips count over all stored profiles, not the listed ones, so typing a query leaves their
  // numbers alone.
  const profiles = useStore((state) => state.profiles);
  return (
    <div className={styles.toolbar}>
      <SearchField
        className={styles.search}
        value={listing.query}
        onChange={(query) => onListing({ ...listing, query })}
        placeholder={texts.searchPlaceholder}
        clearLabel={texts.clear}
      />
      <div className={styles.group}>
        {CHIPS.map((filter) => (
          <Chip
            key={filter}
            active={filter === listing.filter}
            count={countOf(profiles, filter)}
            onClick={() => onListing({ ...listing, filter })}
          >
            {texts.filters[filter]}
          </Chip>
        ))}
      </div>
      <div className={styles.group}>
        <Select<CustomerSort>
          aria-label={texts.sort}
          icon={ArrowUpDown}
          value={listing.sort}
          onChange={(sort) => onListing({ ...listing, sort })}
          options={[
            { value: 'name', label: texts.sortName },
            { value: 'recent', label: texts.sortRecent },
            { value: 'size', label: texts.sortSize },
          ]}
        />
        <Segmented
          value={mode}
          onChange={onMode}
          options={[
            { value: 'grid', icon: LayoutGrid, tip: texts.grid },
            { value: 'list', icon: List, tip: texts.list },
          ]}
        />
      </div>
    </div>
  );
}
