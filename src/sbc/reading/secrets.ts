export const MASK = '••••••';

/** How the device begins a secret that it has obfuscated. Such a value is never decoded. */
const OBFUSCATED = '$1$';

/** Devices write "ProducrKey". */
const PRODUCT_KEY = /(produc[rt]key\s*=\s*["']?)[^\s,;"']+/gi;

const HARMLESS_NAME = /(?:keysize|keylength|keepalive|keyexchange|hotkey|rekey)$|^pw(?:age|min|max|history)/i;
const SECRET_NAME =
  /pass|pwd|secret|nonce|token|credential|community|psk|(?:priv|public|ssh)key|(?:private|shared|auth|api).?key|key$|^pw/is;

/** Goes by the last word of the name. A trailing number, as in "Password_0" or "AuthKey#2", is no word. */
export function isSecretName(name: string): boolean {
  const words = name.replace(/#\d+$/, '').split('_');
  const word = words.findLast((candidate) => !/^\d+$/.test(candidate)) ?? '';
  return SECRET_NAME.test(word) && !HARMLESS_NAME.test(word);
}

export function isObfuscated(value: string): boolean {
  return value.trimStart().startsWith(OBFUSCATED);
}

/** Masks every obfuscated run within a text. */
export function scrubObfuscated(text: string): string {
  if (!text.includes(OBFUSCATED)) return text;
  return text
    .replace(/"\$1\$[^"]*"?/g, `"${MASK}"`)
    .replace(/'\$1\$[^']*'?/g, `'${MASK}'`)
    .replace(/(?<=^|[\s,=:])\$1\$[^\s,;"']*/g, MASK);
}

/** Masks the secrets within a text: obfuscated runs, the password in a server's address, and the product key. */
export function scrubSecrets(text: string): string {
  return scrubObfuscated(text)
    .replace(/(:\/\/[^\s:/]*:)[^\s/"]+@/g, `$1${MASK}@`)
    .replace(PRODUCT_KEY, `$1${MASK}`);
}

/** Such a comment lists what the device may do. Of its pairs, only the product key is secret. */
export function isLicenceComment(text: string): boolean {
  return text.search(PRODUCT_KEY) >= 0;
}
