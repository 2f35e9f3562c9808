/*
 * Offers the report profiles as buttons of which the current one is pressed. A click sends the
 * whole form through `applyProfile`, so it changes other fields besides `profile`. The pressed
 * state is read from the form, because the masking switch can change the profile too.
 */
import { useT } from '../../shell/language/useT';
import { applyProfile, type FormProps, PROFILE_ORDER } from './form';
import { Group } from './Group';
import styles from './ProfilePresets.module.css';

export function ProfilePresets({ form, onChange }: FormProps) {
  const { logic, reports } = useT();
  return (
    <Group title={reports.pdf.profile}>
      <div className={styles.presets}>
        {PROFILE_ORDER.map((profile) => (
          <button
            key={profile}
            type="button"
            className={styles.preset}
            aria-pressed={profile === form.profile}
            onClick={() => onChange(applyProfile(form, profile))}
          >
            <b>{logic.profiles[profile].label}</b>
            <span className={styles.description}>{logic.profiles[profile].description}</span>
          </button>
        ))}
      </div>
    </Group>
  );
}
