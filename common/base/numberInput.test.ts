import { cleanNumberInput, toSearchText } from './numberInput';

test.each([
  ['', '138 0000 0019', '13800000019'],
  ['', '\u202d+86 138-0000-0019\u202c', '13800000019'],
  ['13800000018', '8613800000019', '13800000019'],
  ['138', '1380000 0019', '13800000019'],
  ['0571', '0571-', '0571-'], // a dash typed by hand
  ['0571-', '0571-8888888', '05718888888'], // too long with the dash, so the dash is removed
  ['13800000019', '138000500019', '13800000019'], // a digit typed into the middle of a full field
  ['1380000019', '138005600019', '13800500019'], // two quick digits, but room for only one
  ['0571-88888888', '0571-8888888', '0571-8888888'], // a digit deleted from a saved number that exceeds the limit
  ['1', '+86-13800000011', '13800000011'], // a pasted number replaces all text, but happens to end with the same digit
  ['86', '8613800000019', '13800000019'],
  ['13800000019', '1380056000019', '13800000019'],
])('if the user changes a phone number from "%s" to "%s", the field shows "%s"', (previousText, text, expected) => {
  expect(cleanNumberInput(text, previousText, 11)).toBe(expected);
});

test.each([
  ['192 0000 0019', '19200000019'],
  ['\u202d+86 192-0000-0019\u202c', '19200000019'],
  ['\u2068+86\u00a0192\u00a00000\u00a00019\u2069 ', '19200000019'],
  [' 粤B 12345 ', '粤B 12345'],
  ['李 19200000019', '李 19200000019'],
  ['1 2', '1 2'],
  ['A-1', 'A-1'],
  ['010-1234567', '010-1234567'],
  ['192-0000-0019-2', '192-0000-0019-2'], // no mobile number has twelve digits
  ['  ', ''],
])('typing "%s" searches for "%s"', (text, searchText) => expect(toSearchText(text)).toBe(searchText));
