/*
 * Checks which names count as secret, and that no secret survives a parse. Each masking case runs
 * a small file through parseIniSyntax, then compares the end of the masked lines, the number of
 * lines and the count of masked values. A last check searches the whole result for the secret
 * word, so a leak into cells, parameters or issues fails as well.
 */
import { describe, expect, it } from 'vitest';
import { parseIniSyntax } from './parseIni';
import { isSecretName, MASK } from './secrets';

describe('isSecretName', () => {
  it('goes by the last word of a name', () => {
    // "SNMPCommunity_0" is judged by "SNMPCommunity", since a number is no word, and
    // "Users_AuthKey#2" by "AuthKey", once "#2" is cut off.
    const secret = ['MediaBypass', 'PwHash', 'Auth-KeyId', 'Product Key', 'SNMPCommunity_0', 'Users_AuthKey#2'];
    // "SRTPReKey" ends in "key" but is listed as harmless, "Password_Mode" is judged by "Mode"
    // alone, and "7" leaves no word at all.
    const harmless = ['PrivateKeySize', 'SRTPReKey', 'PwAgeInterval', 'Password_Mode', 'Keyboard', 'Server_0', '7'];
    // Filtering keeps the order, so a missed secret and a harmless name let through both fail
    // here.
    expect([...secret, ...harmless].filter(isSecretName)).toEqual(secret);
  });
});

describe('masking', () => {
  // Password is the second column and secret by its name. With one value for each column only that
  // cell is masked, while three values, as in "a, b, hush", may be shifted and are all masked.
  const users = '[T]\nFORMAT i = User, Password;\n';

  // The last lines of what is kept, with "*" for the mask. Only what reads "hush" is secret.
  it.each([
    ['a header entry', ';Key:hush', ';Key: *', 1],
    ['a header entry that goes on', ';Key: hush\n\thush\n;Up: 1', ';Key: *\n\t*\n;Up: 1', 1],
    ['a secret where a header entry goes on', ';Net: a\n\tPwd: hush\n\thush\n\t', ';Net: a\n\tPwd: *\n\t*\n\t', 0],
    ['a run in a header entry', ';Note: see $1$hush, ok', ';Note: see *, ok', 0],
    ['a parameter', "Pwd =  'hush' ", "Pwd =  '*' ", 1],
    ['no empty value', ";Key:\nPwd = ''", ";Key:\nPwd = ''", 0],
    ['an obfuscated parameter', 'A = $1$a hush', 'A = *', 1],
    ['a run in a parameter', `A = x '$1$a hush' y`, `A = x '*' y`, 0],
    ['a comment', 'A=1\n; Password: hush\n;Pwd = "hush"\n;Note: ok', '; Password: *\n;Pwd = "*"\n;Note: ok', 0],
    ['a skipped line', 'Admin Password = hush', 'Admin Password = *', 0],
    ['a skipped line that reads like a command too', '# Admin Password = hush key 12', '# Admin Password = *', 0],
    ['a command', '  sip-auth key-id 1\n auth-key "hush=hush" \npassword', ' auth-key "*" \npassword', 0],
    ['a secret column', `${users}T 0 = "a", "hush";\nT 1 = b, "";`, 'T 0 = "a", "*";\nT 1 = b, "";', 1],
    ['a value over three lines', `${users}T 0 = a, "hush\nhush\nhush" ; ok`, 'T 0 = a, "*"\n\n ; ok', 1],
    ['runs in cells and extra values', '[T]\nFORMAT i = A;\nT 0 = a $1$hush, $1$hush, b:$1$hush;', 'a *, *, b:*;', 1],
    ['a comment after a row', `${users}T 0 = a, ; Password=hush`, 'T 0 = a, ; Password=*', 0],
    ['a row in a comment', `${users};T 0 = a, hush;`, ';T 0 = *', 0],
    ['web users without FORMAT', '[WebUsers]\nWebUsers 0 = "a", hush, ;', 'WebUsers 0 = "*", *, ;', 2],
    ['a row before the FORMAT', '[T]\nT 0 = a, hush;\nFORMAT i = A, Pwd;', 'T 0 = *, *;\nFORMAT i = A, Pwd;', 2],
    ['too many values', `${users}T 0 = a, b, hush;`, 'T 0 = *, *, *;', 3],
    ['an unclosed quote', `${users}T 0 = "a, hush;`, 'T 0 = "*"', 1],
    ['a lost comma', `${users}T 0 = "a" "hush";`, 'T 0 = "*";', 1],
    ['a stray semicolon', `${users}T 0 = a;, hush;`, 'T 0 = *;*', 1],
    ['a row broken before a semicolon', `${users}T 0 = a, "b\n;hush";`, 'T 0 = *, "*"\n;*', 2],
    ['a row broken off', `${users}T 0 = a, "b\n ;hush\n\nhush";\nT 1 = c,;\n;ok`, ' ;*\n\n*\nT 1 = c,;\n;ok', 2],
    ['an obfuscated value broken off', '[T]\nFORMAT i = A;\nT 0 = "$1$a\n;hush";', 'T 0 = "*"\n;*', 1],
    ['a parameter broken off', 'Pwd = "a\n;hush\nhush"\nA = 1\n;ok', 'Pwd = *\n;*\n*\nA = 1\n;ok', 1],
    ['a value below its name', "Pwd =\n\n 'hush'\nhush\nA =\nok", "Pwd =\n\n '*'\n*\nA =\nok", 0],
    ['nothing after an empty secret', "Pwd =\n;ok\nok\nPsk = ''\nok", "Pwd =\n;ok\nok\nPsk = ''\nok", 0],
    ['the password of an address', "IniFileURL = 'ftp://ann:hush,'@1@host:21/a@b'", "'ftp://ann:*@host:21/a@b'", 0],
    ['addresses beside each other', 'A = "http://host:80","a@b"', 'A = "http://host:80","a@b"', 0],
    ['a product key among pairs', ';License Key: SN=1 ProducrKey=hush SBC=9', ' SN=1 ProducrKey=* SBC=9', 0],
    ['a product key before pairs', ';ProducrKey=hush;SBC=9', ';ProducrKey=*;SBC=9', 0],
    ['a row without "="', `${users}T 0 "a", "hush";`, 'T 0 *', 0],
    ['a parameter after a lost end mark', '[T]\nFORMAT i = A;\nPassword = hush', 'Password = *', 1],
    ['no damaged row of a harmless table', '[T]\nT 0 = a;\nFORMAT i = A;\nT 1 = b", c', 'T 1 = b", c', 0],
  ])('covers %s', (_, text, kept, count) => {
    const lines = text.split('\n');
    const parse = parseIniSyntax(lines);
    // Only the tail is compared, so a case may leave out the lines before it. The mask becomes "*"
    // first, since the expected length counts it as one character.
    expect(parse.maskedLines.join('\n').replaceAll(MASK, '*').slice(-kept.length)).toBe(kept);
    // A value over three lines still leaves three, or later line numbers would shift. Masks in
    // comments and skipped lines do not add to the count.
    expect([parse.maskedLines.length, parse.maskedCount]).toEqual([lines.length, count]);
    // JSON writes a Map as an empty object, so without spreading it a secret left in a row's cells
    // would go unnoticed.
    expect(JSON.stringify(parse, (_, value) => (value instanceof Map ? [...value] : value))).not.toContain('hush');
  });
});
