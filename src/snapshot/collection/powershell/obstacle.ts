import type { MainTexts } from '../../../core/messages/main';
import { hiddenLaunch } from './launch';
import { hasPowerShell } from './programs';
import { supervise } from './supervise';

const TIMEOUT_MS = 30_000;
const REFUSING_POLICIES = ['AllSigned', 'Restricted'];

/** Why no script of ours runs on this computer, if that is so. */
export async function obstacleToScripts(texts: MainTexts, signal?: AbortSignal): Promise<string | undefined> {
  if (!hasPowerShell()) return texts.powershellMissing;
  return (await refusesOurScripts(signal)) ? texts.unsignedScripts : undefined;
}

/**
 * Whether this computer refuses our scripts. We start them with a policy that allows them, and only a group policy
 * overrides that one. It does not hold for a command, so this question is always answered.
 */
async function refusesOurScripts(signal?: AbortSignal): Promise<boolean> {
  let answer = '';
  await supervise(hiddenLaunch(['-Command', 'Get-ExecutionPolicy']), {
    timeoutMs: TIMEOUT_MS,
    signal,
    onStdout(chunk) {
      answer += chunk;
    },
  });
  return REFUSING_POLICIES.includes(answer.trim());
}
