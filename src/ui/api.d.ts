import type { Api } from '../app/bridge/contract';

declare global {
  interface Window {
    /** The only way to the back end. */
    readonly api: Api;
  }
}
