/*
 * Checks which stretch of a text `matchRange` picks, by drawing the returned positions as square
 * brackets in the original text.
 */
import { expect, test } from 'vitest';
import { matchRange } from './matchRange';

// In the row with digits the query reduces to 921045. The range runs from the 9 to the last 5, so
// the bracket, blank and hyphen between them are marked too.
test.each([
  ['the longest word', 'Sales Antwerp', 'sal ANTW', 'Sales [Antw]erp'],
  ['the first of equally long words, where it first occurs', 'Gent desk, desk', 'desk gent', 'Gent [desk], desk'],
  ['without the prefix', 'Support', 'CQ: sup', '[Sup]port'],
  ['without the sign', 'Zoë Claes', '@ zoe', '[Zoë] Claes'],
  ['after and with loose accents', 'Ame\u0301lie Andre\u0301 B', 'andré', 'Ame\u0301lie [Andre\u0301] B'],
  ['after characters that folding lengthens', '한국 📞 Desk', 'desk', '한국 📞 [Desk]'],
  ['a whole character of which a part matches', '한국', '하', '[한]국'],
  ['digits with what stands between them', '+32 (9) 210-45 00', '09 210 45', '+32 ([9) 210-45] 00'],
  ['nothing for digits that the text lacks', 'Room 0123', '0124', undefined],
  ['nothing for a word that the text lacks', 'Sales', 'sales support', undefined],
  ['nothing for a prefix alone', 'aa: Sales', 'aa:', undefined],
])('marks %s', (_, text, query, marked) => {
  // Without a match the range is undefined, and `&&` passes that on as the outcome.
  const range = matchRange(text, query);
  expect(range && `${text.slice(0, range.start)}[${text.slice(range.start, range.end)}]${text.slice(range.end)}`).toBe(
    marked,
  );
});
