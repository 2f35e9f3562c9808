/** For the user to copy into PowerShell; the application never runs it. */
export const INSTALL_COMMAND = 'Install-Module MicrosoftTeams -Force -AllowClobber';

/** Where to run it. On Windows the module must be where Windows PowerShell looks, and PowerShell 7 puts it elsewhere. */
export function shellName(): string {
  return navigator.userAgent.includes('Windows') ? 'Windows PowerShell' : 'PowerShell';
}
