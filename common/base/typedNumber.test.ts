import { numberAfter } from './typedNumber';

test.each([
  ['', '138 0000 0019', '13800000019'],
  ['', '\u202d+86 138-0000-0019\u202c', '13800000019'],
  ['13800000018', '8613800000019', '13800000019'],
  ['138', '1380000 0019', '13800000019'],
  ['0571', '0571-', '0571-'], // a dash typed by hand
  ['0571-', '0571-8888888', '05718888888'], // which leaves no room for the last digit
  ['13800000019', '138000500019', '13800000019'], // a key into the middle of a full field
  ['1380000019', '138005600019', '13800500019'], // two quick keys where there is room for one
  ['0571-88888888', '0571-8888888', '0571-8888888'], // from the platform, and longer than the field
  ['1', '+86-13800000011', '13800000011'], // over all that was there, which the end happens to repeat
  ['86', '8613800000019', '13800000019'],
  ['13800000019', '1380056000019', '13800000019'],
])('a field for a mobile number that holds "%s" makes of "%s" "%s"', (before, text, after) => {
  expect(numberAfter(text, before, 11)).toBe(after);
});
