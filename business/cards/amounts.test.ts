/*
 * Pins down how typed amounts and counts are cleaned and how times are formatted.
 */
import { cleanCardAmount, cleanCount, dateForm } from './';

// An amount above the maximum is lowered to it instead of being rejected: "999999" becomes
// "100000".
test.each([
  ['.', ''],
  ['99999.99', '99999.99'],
  ['100000.5', '100000'],
  ['999999', '100000'],
])('the typed amount "%s" becomes "%s"', (text, expected) => expect(cleanCardAmount(text)).toBe(expected));

test('keeps only the digits of a typed count, without leading zeros', () =>
  expect(['0', '10', '1x'].map(cleanCount)).toEqual(['', '10', '1']));

test('formats times from the card services in 24-hour format', () => {
  expect(dateForm('2024-05-06 14:05:09', 'yyyy.MM.dd hh:mm:ss')).toBe('2024.05.06 14:05:09');
  expect(dateForm(undefined, 'yyyy.MM.dd')).toBe('');
});
