/*
 * Pins down the text for grouped strings, negative amounts, missing values and unusable places: 25
 * is above the limit of 20, so two places are used.
 */
import { parseFormatNum } from './parseFormatNum';

// The double closest to 1.005 lies slightly below it, which is why two places give 1.00 and not
// 1.01.
test.each([
  [1234.5, undefined, '1,234.50'],
  ['1,234,567', undefined, '1,234,567.00'],
  [999, undefined, '999.00'],
  [-1234, undefined, '-1,234.00'],
  [-123, undefined, '-123.00'],
  [1234.5, 0, '1,235'],
  [0.5, 0, '1'],
  [1.005, 2, '1.00'],
  [7, 25, '7.00'],
  [0.1, 4, '0.1000'],
  [undefined, undefined, '0.00'],
])('%s with %s places is %s', (value, places, text) => {
  expect(parseFormatNum(value, places)).toBe(text);
});
