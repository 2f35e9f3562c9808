/*
 * Edits the tags as badges followed by a text input. Both the finished tags and the text being
 * typed live in the form, so unfinished text is part of what is saved or kept. Enter, a comma or
 * leaving the input hands the text over to become a tag, and Backspace in an empty input removes
 * the last tag.
 */
import { X } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { type KeyboardEvent, useId, useRef } from 'react';
import { Field } from '../../../shell/kit/fields/Field';
import { Badge } from '../../../shell/kit/figures/Badge';
import { useT } from '../../../shell/language/useT';
import { type FormProps, withTypedTag } from './form';
import styles from './TagsField.module.css';

/**
 * Serves as both start and end of the animation, so a badge leaves the way it came.
 */
const GONE = { opacity: 0, scale: 0.8 };

export function TagsField({ form, onChange }: FormProps) {
  const { editor } = useT().profiles;
  const { tags, typedTag } = form;
  const inputId = useId();
  const input = useRef<HTMLInputElement>(null);
  // Both fields go out in one change, so the typed text is never drawn beside the tag made from
  // it.
  const addTyped = () => onChange({ tags: withTypedTag(form), typedTag: '' });

  function remove(tag: string) {
    // Tags are told apart by their text, which is also their key in the list.
    onChange({ tags: tags.filter((other) => other !== tag) });
    // The button is about to go, and would take the focus with it.
    input.current?.focus();
  }

  function onKeyDown(event: KeyboardEvent) {
    // While an input method is composing, Enter confirms the composed text and must not make a
    // tag.
    if (event.nativeEvent.isComposing) return;
    // With tags a and b this leaves a; with no tags the slice is simply empty again.
    if (event.key === 'Backspace' && typedTag === '') onChange({ tags: tags.slice(0, -1) });
    if (event.key !== 'Enter' && event.key !== ',') return;
    event.preventDefault();
    // With Ctrl or Cmd held, Enter belongs to the sheet's save shortcut, and the typed text goes
    // along in the form.
    if (!event.ctrlKey && !event.metaKey) addTyped();
  }

  return (
    <Field label={editor.tags} hint={editor.tagsHint} htmlFor={inputId}>
      <span className={styles.box}>
        <AnimatePresence initial={false}>
          {tags.map((tag) => (
            <motion.span
              key={tag}
              className={styles.tag}
              initial={GONE}
              animate={{ opacity: 1, scale: 1 }}
              exit={GONE}
              transition={{ duration: 0.15 }}
            >
              <Badge tone="info" className={styles.badge}>
                <span className="truncate">{tag}</span>
                <button
                  type="button"
                  className={styles.remove}
                  aria-label={editor.removeTag(tag)}
                  onClick={() => remove(tag)}
                >
                  <X size={12} />
                </button>
              </Badge>
            </motion.span>
          ))}
        </AnimatePresence>
        <input
          ref={input}
          id={inputId}
          className={styles.input}
          aria-label={editor.tags}
          placeholder={tags.length === 0 ? editor.addTag : undefined}
          spellCheck={false}
          autoComplete="off"
          value={typedTag}
          onChange={(event) => onChange({ typedTag: event.target.value })}
          onKeyDown={onKeyDown}
          onBlur={addTyped}
        />
      </span>
    </Field>
  );
}
