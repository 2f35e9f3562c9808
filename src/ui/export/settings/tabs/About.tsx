/*
 * Shows the brand, the version and a few notes about the app. It takes no props, as it neither
 * reads nor changes a setting.
 */
import { APP_AUTHOR, APP_VERSION } from '../../../../core/constants';
import { BrandMark } from '../../../shell/kit/brand/BrandMark';
import { Wordmark } from '../../../shell/kit/brand/Wordmark';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import styles from './About.module.css';

export function About() {
  const { about } = useT().settings;
  // The titles serve as React keys below, so no two of them may be the same in any language.
  const notes = [
    { title: about.newTitle, body: about.newBody },
    { title: about.localTitle, body: about.localBody(APP_AUTHOR) },
    { title: about.tipTitle, body: about.tipBody },
  ];
  // The notes are a description list, with each title and its text in a div of their own, which
  // HTML allows inside a dl.
  return (
    <Card className={styles.about}>
      <div className={styles.brand}>
        <BrandMark size={80} variant="tile" />
        <div>
          <Wordmark size={28} inline />
          <p className="faint">{about.madeBy(APP_VERSION, APP_AUTHOR)}</p>
        </div>
      </div>
      <p className="muted">{about.body}</p>
      <hr />
      <dl className={styles.notes}>
        {notes.map(({ title, body }) => (
          <div key={title}>
            <dt>{title}</dt>
            <dd className="muted">{body}</dd>
          </div>
        ))}
      </dl>
    </Card>
  );
}
