/*
 * Lets the user drop, pick or remove a customer's logo. A dropped file and a picked one both go
 * through read, which puts the result into the form; nothing is saved here. The visible button
 * opens the file dialog by clicking the file input through a ref.
 */
import { ImagePlus, Trash2 } from 'lucide-react';
import { useRef } from 'react';
import { safeLogo } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import { Button } from '../../../shell/kit/controls/Button';
import { FileChooser } from '../../../shell/kit/fields/FileChooser';
import { useFileDrop } from '../../../shell/kit/fields/useFileDrop';
import { Card } from '../../../shell/kit/layout/cards/Card';
import { useT } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import type { FormProps } from './form';
import styles from './LogoField.module.css';
import { readLogo } from './readLogo';

export function LogoField({ form, onChange }: FormProps) {
  const { profiles, common } = useT();
  const { editor } = profiles;
  const drop = useFileDrop(read);
  const picker = useRef<HTMLInputElement>(null);
  const browse = useRef<HTMLButtonElement>(null);
  // Decides what the field shows: without a usable logo the tile holds an icon and there is no
  // delete button.
  const logo = safeLogo(form.logoDataUrl);

  function read(file: File) {
    // The form changes only once reading has succeeded, so after a reported failure the earlier
    // logo stays.
    readLogo(file).then((logoDataUrl) => onChange({ logoDataUrl }), reportFailure);
  }

  function remove() {
    onChange({ logoDataUrl: undefined });
    // The delete button disappears together with the logo, so the focus moves to a button that
    // stays.
    browse.current?.focus();
  }

  return (
    <fieldset className={styles.field}>
      <legend className={styles.legend}>{editor.logo}</legend>
      <p className={styles.hint}>{editor.logoHint}</p>
      <Card className={styles.zone} {...drop}>
        <span className={styles.tile}>{logo ? <img src={logo} alt="" /> : <ImagePlus size={20} />}</span>
        <button
          ref={browse}
          type="button"
          className={classes(styles.browse, 'row-opener')}
          onClick={() => picker.current?.click()}
        >
          {logo ? editor.otherLogo : editor.dropLogo} <span className={styles.hint}>{editor.browse}</span>
        </button>
        {logo && (
          <Button variant="ghost" size="sm" className={styles.remove} onClick={remove}>
            <Trash2 />
            {common.delete}
          </Button>
        )}
      </Card>
      <FileChooser ref={picker} accept="image/*" onFile={read} />
    </fieldset>
  );
}
