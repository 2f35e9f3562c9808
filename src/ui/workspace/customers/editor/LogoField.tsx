import { ImagePlus, Trash2 } from 'lucide-react';
import { type ChangeEvent, type DragEvent, useRef, useState } from 'react';
import { safeLogo } from '../../../../core/profiles/record';
import { classes } from '../../../../core/text';
import { Button } from '../../../shell/kit/controls/Button';
import { Card } from '../../../shell/kit/layout/Card';
import { useT } from '../../../shell/language/useT';
import { reportFailure } from '../../../shell/store/reportFailure';
import type { FormProps } from './form';
import styles from './LogoField.module.css';

export function LogoField({ form, onChange }: FormProps) {
  const { profiles, common } = useT();
  const { editor } = profiles;
  const [dragging, setDragging] = useState(false);
  const picker = useRef<HTMLInputElement>(null);
  const browse = useRef<HTMLButtonElement>(null);
  const logo = safeLogo(form.logoDataUrl);

  function read(file?: File) {
    if (!file?.type.startsWith('image/')) return;
    const reader = new FileReader();
    reader.onload = () => onChange({ logoDataUrl: String(reader.result) });
    reader.onerror = () => reportFailure(reader.error);
    reader.readAsDataURL(file);
  }

  function onPick({ target }: ChangeEvent<HTMLInputElement>) {
    read(target.files?.[0]);
    // Or choosing the same file again would go unnoticed.
    target.value = '';
  }

  function onDragOver(event: DragEvent) {
    event.preventDefault();
    event.dataTransfer.dropEffect = 'copy';
    setDragging(true);
  }

  function onDrop(event: DragEvent) {
    event.preventDefault();
    setDragging(false);
    read(event.dataTransfer.files[0]);
  }

  function remove() {
    onChange({ logoDataUrl: undefined });
    browse.current?.focus();
  }

  return (
    <fieldset className={styles.field}>
      <legend className={styles.legend}>{editor.logo}</legend>
      <p className={styles.hint}>{editor.logoHint}</p>
      <Card
        className={classes(styles.zone, dragging && styles.dragging)}
        onDragOver={onDragOver}
        onDragLeave={() => setDragging(false)}
        onDrop={onDrop}
      >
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
      <input ref={picker} type="file" accept="image/*" hidden onChange={onPick} />
    </fieldset>
  );
}
