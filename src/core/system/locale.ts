import { windowsUser } from './windowsUser';

/** The language in which the system speaks to the user, such as "nl-BE" or "fr_BE.UTF-8". */
export function systemLocale(): string {
  const { LANGUAGE, LC_ALL, LC_MESSAGES, LANG } = process.env;
  return LANGUAGE || LC_ALL || LC_MESSAGES || LANG || windowsLocale() || new Intl.Collator().resolvedOptions().locale;
}

/** On Windows `Intl` follows the regional format, which often differs from the display language. */
function windowsLocale(): string | undefined {
  return process.platform === 'win32' ? windowsUser().displayLocale : undefined;
}
