/*
 * Offers a button that calls prepareExport for the customer whether or not an export is running;
 * the state from useExporting changes only its label. Without a variant, the default of Button
 * applies.
 */
import { Play } from 'lucide-react';
import { Button, type ButtonProps } from '../../../shell/kit/controls/Button';
import { useT } from '../../../shell/language/useT';
import { store } from '../../../shell/store/useStore';
import { useExporting } from '../../customers/status/useExporting';

export function ExportButton({ profileId, variant }: { readonly profileId: string } & Pick<ButtonProps, 'variant'>) {
  const { customer } = useT();
  const exporting = useExporting(profileId);
  return (
    <Button variant={variant} onClick={() => store().prepareExport(profileId)}>
      <Play />
      {exporting ? customer.viewExport : customer.startExport}
    </Button>
  );
}
