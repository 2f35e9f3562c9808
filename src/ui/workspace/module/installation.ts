/** For the user to copy into PowerShell; the application never runs it. */
export const INSTALL_COMMAND = 'Install-Module MicrosoftTeams -Force -AllowClobber';
