import { mainT } from '../../core/messages/main';
import { type ModuleCheckResult, parseModuleCheck } from './moduleCheck';
import { runPowerShell } from './powershell/runner';
import { checkModuleScript } from './scripts/scripts';

const TIMEOUT_MS = 30_000;

/** A check that fails is an answer too: not installed, with the reason. */
export async function checkTeamsModule(signal?: AbortSignal): Promise<ModuleCheckResult> {
  const { stdout, stderr } = await runPowerShell(checkModuleScript(), { timeoutMs: TIMEOUT_MS, signal });
  return parseModuleCheck(stdout) ?? { installed: false, error: stderr || stdout || mainT().moduleCheckFailed };
}
