/*
 * Previews the customer from the unsaved form, so edits show as they are made. The star is a
 * control as well: it flips the flag in the form through onChange, not in the store, so the
 * customer itself is unchanged until the form is saved.
 */
import { classes } from '../../../../core/text';
import { Avatar } from '../../../shell/kit/brand/Avatar';
import { Badge } from '../../../shell/kit/figures/Badge';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import { FavoriteStar } from '../FavoriteStar';
import type { FormProps } from './form';
import styles from './ProfilePreview.module.css';

/** The customer as typed so far. */
export function ProfilePreview({ id, form, onChange }: FormProps & { readonly id?: string }) {
  const { editor, unfavorite } = useT().profiles;
  const { logoDataUrl, favorite, tags } = form;
  // Trimmed, so a name of blanks counts as missing: the avatar then gets a question mark and the
  // text a faint placeholder.
  const name = form.name.trim();
  return (
    <Card className={styles.preview}>
      <Avatar profile={{ id, name: name || '?', logoDataUrl }} size={52} />
      <div className={styles.text}>
        <b className={classes(styles.name, 'truncate', !name && 'faint')}>{name || editor.namePlaceholder}</b>
        <span className="truncate muted">{form.tenantDomain.trim() || editor.tenantAuto}</span>
        {tags.length > 0 && (
          <div className={styles.tags}>
            {tags.map((tag) => (
              <Badge key={tag}>
                <span className="truncate">{tag}</span>
              </Badge>
            ))}
          </div>
        )}
      </div>
      <FavoriteStar
        favorite={favorite}
        size="md"
        tip={favorite ? unfavorite : editor.markFavorite}
        onClick={() => onChange({ favorite: !favorite })}
      />
    </Card>
  );
}
