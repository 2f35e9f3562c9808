import type { MainTexts } from '../../core/messages/main';
import { CONSTRAINED_LANGUAGE } from '../../core/system/powershellExe';
import type { PowerShellResult } from './powershell/runner';

const DETAIL_LENGTH = 800;

/** Why the console gave us nothing to work with. One that broke off after the sign-in leaves a partial export instead. */
export function extractConnectError(result: PowerShellResult, texts: MainTexts): string | undefined {
  const output = `${result.stdout}\n${result.stderr}`;
  const fatal = /^##FATAL##(.+)/m.exec(output)?.[1];
  if (fatal === CONSTRAINED_LANGUAGE) return texts.constrainedLanguage;
  if (fatal) return texts.connectFatal(fatal);
  if (/##OK##connected/i.test(output)) return undefined;
  if (result.timedOut) return texts.connectTimeout;
  if (result.code === 0) return undefined;
  const detail = output.replace(/^##.*\n?/gm, '').trim();
  return texts.connectFailed(String(result.code ?? '?'), detail.slice(-DETAIL_LENGTH));
}
