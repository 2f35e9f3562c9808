/*
 * Lets the user choose one customer profile or none, and shows the avatar of the chosen one. The
 * profiles come from the store and are offered by name. Inside the select "none" is the empty
 * string, because option values are strings; callers get null for it.
 */
import { useId } from 'react';
import type { CustomerProfile } from '../../core/profiles/record';
import { classes } from '../../core/text';
import { Avatar } from '../shell/kit/brand/Avatar';
import { Select } from '../shell/kit/fields/Select';
import { useT } from '../shell/language/useT';
import { useStore } from '../shell/store/useStore';
import styles from './CustomerPicker.module.css';
import { useProfile } from './useCustomer';

interface CustomerPickerProps {
  readonly value?: string | null;
  readonly onChange: (profileId: string | null) => void;
  readonly label?: string;
  readonly compact?: boolean;
  readonly className?: string;
}

export function CustomerPicker({ value, onChange, label, compact = false, className }: CustomerPickerProps) {
  const { customer: t } = useT().sbcUi;
  const profiles = useStore((state) => state.profiles);
  // When no profile is found for the value, the select falls back to the "none" option and no
  // avatar is drawn.
  const chosen = useProfile(value);
  // Ties the visible label to the select; without a label, the select gets a translated aria-label
  // instead.
  const id = useId();
  return (
    <div className={classes(styles.picker, className)}>
      {label && <label htmlFor={id}>{label}</label>}
      <span className={classes(styles.field, !compact && styles.wide)}>
        <Select
          id={id}
          aria-label={label ? undefined : t.label}
          value={chosen?.id ?? ''}
          options={[{ value: '', label: t.none }, ...customerOptions(profiles)]}
          onChange={(profileId) => onChange(profileId || null)}
        />
        {chosen && (
          <span className={styles.avatar}>
            <Avatar profile={chosen} size={20} />
          </span>
        )}
      </span>
    </div>
  );
}

function customerOptions(profiles: readonly CustomerProfile[]) {
  // sort works in place, so it gets a copy and the store's array keeps its order. A profile
  // without a tenant domain is labelled with its name alone.
  return [...profiles]
    .sort((left, right) => left.name.localeCompare(right.name))
    .map(({ id, name, tenantDomain }) => ({ value: id, label: tenantDomain ? `${name} · ${tenantDomain}` : name }));
}
