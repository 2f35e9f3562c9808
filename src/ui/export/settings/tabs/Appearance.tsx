/*
 * Lets the user choose the language, theme, accent and reduced motion. Theme, accent and motion
 * are applied at once and saved after that, so the choice is seen without waiting for the back
 * end. The marks on the choices follow the settings passed in, so they move when the change has
 * been stored. If a save is refused, the save queue puts the stored look back once it is empty.
 */
import { Check, Monitor, Moon, Sparkles, Sun } from 'lucide-react';
import type { ComponentProps } from 'react';
import { LANGUAGES, type Lang, normaliseLang } from '../../../../core/languages';
import { type Accent, normaliseAccent, type Theme } from '../../../../core/settings/record';
import { entryOf } from '../../../../core/values';
import { ACCENTS, applyAccent, applyMotion, applyTheme } from '../../../shell/appearance/appearance';
import { SwitchRow } from '../../../shell/kit/controls/SwitchRow';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { SectionCard } from '../SectionCard';
import styles from './Appearance.module.css';
import { ThemePreview } from './ThemePreview';
import type { TabProps } from './tabProps';

export const THEMES = [
  { id: 'system', icon: Monitor },
  { id: 'light', icon: Sun },
  { id: 'dark', icon: Moon },
] as const;

/** Each card greets in its own language, whatever that of the UI. */
export const HELLO: Readonly<Record<Lang, string>> = { nl: 'Goedemorgen', fr: 'Bonjour', en: 'Good morning' };

export function Appearance({ settings, save }: TabProps) {
  const t = useT().settings;

  // Applied before the save, so the animations change at once. The result of the save is not
  // awaited, as the queue reports a refusal itself.
  function reduceAnimations(reduceMotion: boolean) {
    applyMotion(reduceMotion);
    void save({ reduceMotion });
  }

  // The switch compares with true, so a setting that is absent shows as off.
  return (
    <>
      <SectionCard title={t.language} description={t.languageDesc}>
        <Languages settings={settings} save={save} />
      </SectionCard>
      <SectionCard title={t.theme} description={t.themeDesc}>
        <Themes settings={settings} save={save} />
      </SectionCard>
      <SectionCard title={t.accent} description={t.accentDesc}>
        <Accents settings={settings} save={save} />
      </SectionCard>
      <SectionCard title={t.display}>
        <SwitchRow
          icon={Sparkles}
          label={t.reduceMotion}
          description={t.reduceMotionDesc}
          checked={settings.reduceMotion === true}
          onChange={reduceAnimations}
        />
      </SectionCard>
    </>
  );
}

function Languages({ settings, save }: TabProps) {
  // The stored value passes through normaliseLang before it is compared with the ids in the list.
  const current = normaliseLang(settings.language);
  // A click on the current language saves nothing. Unlike a theme, a language is not applied ahead
  // of the save. The lang attribute goes on to the button, so a screen reader can pronounce each
  // card in its own language.
  return (
    <div className={styles.choices}>
      {LANGUAGES.map(({ id, flag, native }) => (
        <Choice key={id} lang={id} active={id === current} onClick={() => id !== current && save({ language: id })}>
          <span className={styles.flag}>{flag}</span>
          <span className={styles.label}>
            {native}
            <span className={styles.hello}>{HELLO[id]}</span>
          </span>
        </Choice>
      ))}
    </div>
  );
}

function Themes({ settings, save }: TabProps) {
  const { themes } = useT().settings;

  // The theme is kept in two places, the page and the store, and both have to change together.
  // After the queue has emptied, the stored theme is set in both again.
  function choose(theme: Theme) {
    applyTheme(theme);
    store().setTheme(theme);
    void save({ theme });
  }

  return (
    <div className={styles.choices}>
      {THEMES.map(({ id, icon: Icon }) => (
        <Choice key={id} active={id === settings.theme} onClick={() => choose(id)}>
          <ThemePreview theme={id} />
          <Icon size={16} className="muted" />
          <span className={styles.label}>{themes[id]}</span>
        </Choice>
      ))}
    </div>
  );
}

/**
 * The other button props are spread last, so they reach the element and would win over the type,
 * class and pressed state set here.
 */
function Choice({ active, children, ...native }: ComponentProps<'button'> & { readonly active: boolean }) {
  return (
    <button type="button" className={styles.choice} aria-pressed={active} {...native}>
      {children}
      {active && <Check size={16} color="var(--accent)" />}
    </button>
  );
}

function Accents({ settings, save }: TabProps) {
  const { accents } = useT().settings;
  const current = normaliseAccent(settings.accent);

  function choose(accent: Accent) {
    applyAccent(accent);
    void save({ accent });
  }

  // The name comes from the language texts, and an accent without one there shows its own label.
  // The check mark takes the colour that goes with the swatch behind it.
  return (
    <div className={styles.accents}>
      {ACCENTS.map(({ id, label, color, on }) => (
        <button
          key={id}
          type="button"
          className={styles.accent}
          aria-pressed={id === current}
          onClick={() => choose(id)}
        >
          <span className={styles.swatch} style={{ background: color, color: on }}>
            {id === current && <Check size={16} />}
          </span>
          {entryOf<string>(accents, id) ?? label}
        </button>
      ))}
    </div>
  );
}
