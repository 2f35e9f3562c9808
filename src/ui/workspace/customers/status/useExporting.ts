/*
 * Tells whether the export running now, if any, is for the given customer.
 */
import { exportingCustomer } from '../../../shell/store/exportingCustomer';
import { useStore } from '../../../shell/store/useStore';

export function useExporting(profileId: string): boolean {
  return useStore((state) => exportingCustomer(state)?.id === profileId);
}
