import { escapePs } from '../quoting';
import checkModule from './checkModule.ps1?raw';
import cmdlets from './cmdlets.ps1?raw';
import collect from './collect.ps1?raw';
import items from './items.ps1?raw';
import output from './output.ps1?raw';
import signIn from './signIn.ps1?raw';

/** Prints one JSON line that says whether the MicrosoftTeams module is installed, and in which version. */
export function checkModuleScript(): string {
  return checkModule.trim();
}

/** Signs in, then writes one JSON file per collector into `outputDir` and reports its progress in marker lines. */
export function connectAndCollectScript(tenantId: string | undefined, outputDir: string): string {
  const parameters = [assignment('OutputDir', outputDir), ...(tenantId ? [assignment('TenantId', tenantId)] : [])];
  // The last file does the work; those before it only define its functions.
  return [parameters.join('\n'), output, cmdlets, items, signIn, collect].map((text) => text.trim()).join('\n\n');
}

function assignment(variable: string, value: string): string {
  return `$${variable} = '${escapePs(value)}'`;
}
