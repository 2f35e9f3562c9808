import { isRecord, parseOrNothing } from '../../core/values';

/** Whether the MicrosoftTeams PowerShell module is on this computer. */
export interface ModuleCheckResult {
  readonly installed: boolean;
  /** The newest installed version. */
  readonly version?: string;
  /** Why the check itself failed. */
  readonly error?: string;
}

/** The answer of the check script is its last line; PowerShell may print warnings before it. */
export function parseModuleCheck(output: string): ModuleCheckResult | undefined {
  const answer = parseOrNothing(output.trim().split('\n').at(-1) ?? '');
  if (!isRecord(answer) || typeof answer.installed !== 'boolean') return undefined;
  return {
    installed: answer.installed,
    ...(typeof answer.version === 'string' && { version: answer.version }),
    ...(typeof answer.error === 'string' && { error: answer.error }),
  };
}
