import { dateForm, typedCardAmount, typedCount } from './';

test.each([
  ['.', ''],
  ['99999.99', '99999.99'],
  ['100000.5', '100000'],
  ['999999', '100000'],
])('of the typed amount "%s" stays "%s"', (typed, kept) => expect(typedCardAmount(typed)).toBe(kept));

test('a count begins with no zero', () => expect(['0', '10', '1x'].map(typedCount)).toEqual(['', '10', '1']));

test('times of the services are written in their pattern, on a clock of 24 hours', () => {
  expect(dateForm('2024-05-06 14:05:09', 'yyyy.MM.dd hh:mm:ss')).toBe('2024.05.06 14:05:09');
  expect(dateForm(undefined, 'yyyy.MM.dd')).toBe('');
});
