/*
 * Prints `SHORTCUTS` by group, with texts looked up in the current language by the ids that the
 * entries hold.
 */
import { groupBy } from '../../../core/collections';
import { Kbd } from '../kit/controls/Kbd';
import { useT } from '../language/useT';
import styles from './ShortcutList.module.css';
import { SHORTCUTS } from './shortcuts';

export function ShortcutList() {
  const { shell } = useT();
  // Labels serve as React keys within a group, and key names within a shortcut, so neither may
  // repeat there.
  return (
    <div className={styles.groups}>
      {[...groupBy(SHORTCUTS, ({ group }) => group)].map(([group, shortcuts]) => (
        <div key={group}>
          <h3 className="eyebrow">{shell.shortcutGroups[group]}</h3>
          <dl>
            {shortcuts.map(({ keys, label }) => (
              <div key={label} className={styles.line}>
                <dt>{shell.shortcutList[label]}</dt>
                <dd>
                  {keys.map((key) => (
                    <Kbd key={key}>{key}</Kbd>
                  ))}
                </dd>
              </div>
            ))}
          </dl>
        </div>
      ))}
    </div>
  );
}
