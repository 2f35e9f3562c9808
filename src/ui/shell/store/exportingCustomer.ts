import type { CustomerProfile } from '../../../core/profiles/record';
import type { StoreFields } from './state';

/** Selects the customer whose export is running. */
export function exportingCustomer(state: StoreFields): CustomerProfile | undefined {
  return state.exportRunning ? state.profiles.find(({ id }) => id === state.exportProfileId) : undefined;
}
