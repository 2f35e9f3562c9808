import { reportFailure } from '../../shell/store/reportFailure';

export function showInFolder(path: string): void {
  window.api.showFolder(path).catch(reportFailure);
}

/** Opens a file or folder with the program that the system has for it. */
export function openOutside(path: string): void {
  window.api.openExternal(path).catch(reportFailure);
}
