/*
 * Lists favorite customers below the main pages, as shortcuts to their workspaces. The group fades
 * in with the first favorite and out with the last, but one that is there at the first render
 * appears at once.
 */
import { AnimatePresence, motion } from 'motion/react';
import { Avatar } from '../../kit/brand/Avatar';
import { useT } from '../../language/useT';
import { store, useStore } from '../../store/useStore';
import { NavGroup } from './NavGroup';
import { NavItem } from './NavItem';

/**
 * Further favorites are left out: of eight, the first six in the order of the profiles are shown.
 */
const FAVORITE_LIMIT = 6;

export function Favorites({ collapsed }: { readonly collapsed: boolean }) {
  const { shell } = useT();
  const profiles = useStore((state) => state.profiles);
  // `detailProfileId` counts just on the customer page, so elsewhere no entry is lit.
  const shownId = useStore(({ view, detailProfileId }) => (view === 'customer' ? detailProfileId : null));
  const favorites = profiles.filter(({ favorite }) => favorite).slice(0, FAVORITE_LIMIT);
  return (
    <AnimatePresence initial={false}>
      {favorites.length > 0 && (
        <motion.div initial={{ opacity: 0 }} animate={{ opacity: 1 }} exit={{ opacity: 0 }}>
          <NavGroup title={shell.favorites} collapsed={collapsed}>
            {favorites.map((profile) => (
              <NavItem
                key={profile.id}
                family="favorites"
                icon={<Avatar profile={profile} size={24} />}
                label={profile.name}
                active={profile.id === shownId}
                collapsed={collapsed}
                onClick={() => store().openCustomer(profile.id)}
              />
            ))}
          </NavGroup>
        </motion.div>
      )}
    </AnimatePresence>
  );
}
