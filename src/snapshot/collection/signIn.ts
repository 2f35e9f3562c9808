import type { MainTexts } from '../../core/messages/main';
import type { PowerShellResult } from './powershell/runner';

const DETAIL_LENGTH = 800;

/** Why the console gave us nothing to work with. One that broke off after the sign-in leaves a partial export instead. */
export function extractConnectError(result: PowerShellResult, texts: MainTexts): string | undefined {
  const output = `${result.stdout}\n${result.stderr}`;
  const fatal = /^##FATAL##(.+)/m.exec(output)?.[1];
  if (fatal) return texts.connectFatal(fatal);
  if (result.timedOut) return texts.connectTimeout;
  if (result.code === 0 || /##OK##connected/i.test(output)) return undefined;
  return texts.connectFailed(String(result.code ?? '?'), output.trim().slice(-DETAIL_LENGTH));
}
