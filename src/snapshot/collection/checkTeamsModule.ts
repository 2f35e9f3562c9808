/*
 * Runs the check script in PowerShell and returns the answer that it prints, or looks for the best
 * reason why there is none.
 */
import { mainT } from '../../core/messages/main';
import { CONSTRAINED_LANGUAGE } from '../../core/system/powershellExe';
import { type ModuleCheckResult, parseModuleCheck } from './moduleCheck';
import { obstacleToScripts } from './powershell/obstacle';
import { runPowerShell } from './powershell/runner';
import { checkModuleScript } from './scripts/scripts';

const TIMEOUT_MS = 30_000;

/** A check that fails is an answer too: not installed, with the reason. */
export async function checkTeamsModule(signal?: AbortSignal): Promise<ModuleCheckResult> {
  const { stdout, stderr } = await runPowerShell(checkModuleScript(), { timeoutMs: TIMEOUT_MS, signal });
  const answer = parseModuleCheck(stdout);
  const texts = mainT();
  // The script reports this case as a code, which has to be replaced by readable text before the
  // answer is passed on.
  if (answer?.error === CONSTRAINED_LANGUAGE) return { installed: false, error: texts.constrainedLanguage };
  if (answer) return answer;
  // Asked only when the output held no answer. An empty text counts as no reason, so the next one
  // is tried.
  const obstacle = await obstacleToScripts(texts, signal);
  return { installed: false, error: obstacle || stderr || stdout || texts.moduleCheckFailed };
}
