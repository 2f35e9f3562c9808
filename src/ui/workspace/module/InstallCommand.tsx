/*
 * Shows the install command as a console line with a button that copies it. The shown and the
 * copied text are one constant, and the prompt is a span of its own, so the button does not copy
 * it.
 */
import { useCopy } from '../../shell/kit/clipboard';
import { Button } from '../../shell/kit/controls/Button';
import { CopyGlyph } from '../../shell/kit/controls/CopyGlyph';
import { useT } from '../../shell/language/useT';
import styles from './InstallCommand.module.css';
import { INSTALL_COMMAND } from './installation';

/**
 * In milliseconds, for useCopy. The tip says that the command was copied for as long as the state
 * is 'copied'.
 */
const COPIED_MS = 1800;

export function InstallCommand() {
  const { banner } = useT().settings;
  const { state, copy } = useCopy(COPIED_MS);
  return (
    <div className={styles.console}>
      <code className="truncate">
        <span className={styles.prompt}>{'PS> '}</span>
        {INSTALL_COMMAND}
      </code>
      <Button
        icon
        variant="ghost"
        size="sm"
        className={styles.copy}
        aria-label={banner.copyCommand}
        tip={state === 'copied' ? banner.copied : banner.copy}
        onClick={() => copy(INSTALL_COMMAND)}
      >
        <CopyGlyph state={state} />
      </Button>
    </div>
  );
}
