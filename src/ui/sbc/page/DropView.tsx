/*
 * Arranges the start of the page: the drop zone and the customer choice in one column, the saved
 * imports beside them in the markup. It keeps no state of its own, so the file, the busy flag and
 * the chosen customer belong to the parent. Opening a saved import is the exception: that goes
 * straight to openSaved, which reports through the stores.
 */
import { motion } from 'motion/react';
import { pageVariants } from '../../shell/appearance/motion';
import { Card } from '../../shell/kit/layout/cards/Card';
import { useT } from '../../shell/language/useT';
import { CustomerPicker } from '../CustomerPicker';
import styles from './DropView.module.css';
import { DropZone, type DropZoneProps } from './DropZone';
import { openSaved } from './requests';
import { SavedList, type SavedListProps } from './SavedList';

/**
 * onOpen is left out because the view fills it in itself.
 */
interface DropViewProps extends DropZoneProps, Omit<SavedListProps, 'onOpen'> {
  /**
   * Null while no customer is chosen; the import then starts without a link.
   */
  readonly importFor: string | null;
  readonly onImportFor: (profileId: string | null) => void;
}

/** The page while no import is open. */
export function DropView({ importFor, onImportFor, saved, onRemove, ...zone }: DropViewProps) {
  const { sbcUi } = useT();
  return (
    <motion.div className={styles.view} variants={pageVariants} initial="hidden" animate="show">
      <div className={styles.column}>
        <DropZone {...zone} />
        <Card>
          <CustomerPicker label={sbcUi.customer.importFor} value={importFor} onChange={onImportFor} />
        </Card>
      </div>
      <SavedList saved={saved} onOpen={openSaved} onRemove={onRemove} />
    </motion.div>
  );
}
