import { reportFailure } from '../../shell/store/reportFailure';

export async function showInFolder(path: string): Promise<void> {
  await window.api.showFolder(path).catch(reportFailure);
}

/** Opens a file or folder with the program that the system has for it. */
export async function openOutside(path: string): Promise<void> {
  await window.api.openExternal(path).catch(reportFailure);
}
