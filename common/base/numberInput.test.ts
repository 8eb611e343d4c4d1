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
  ['', '彩云北路188号 张三 13800000019', '13800000019'],
  ['13800000019', '彩云北路188号 张三 13900000019', '13900000019'],
  ['13800000019', '彩云北路188号 张三 13800000019', '13800000019'],
  ['138', '138彩云北路188号 张三 139 0000 0019', '13900000019'],
  ['', '李师傅 0871-6312345，+86 139-0000-0019', '13900000019'],
  ['', '2号门86-13800000019转3', '13800000019'],
  ['', '单号20261224138000000195', '20261224138'], // no mobile number, only its digits within a longer number
  ['13800000019/13900000019', '13800000019/1390000001', '13800000019/1390000001'], // a saved text with two numbers
])('if the user changes a phone number from "%s" to "%s", the field shows "%s"', (previousText, text, expected) => {
  expect(cleanNumberInput(text, previousText, 11)).toBe(expected);
});

test.each([
  ['an SMS code', 6, '验证码482913，客服13800000019', '482913'],
  ['a bank card', 19, '卡号6222021390000001900 手机13800000019', '6222021390000001900'],
  ['a number without a limit', undefined, '188号 13800000019', '188号13800000019'],
])('a field for %s ignores a mobile number in pasted text', (_, maxLength, text, expected) => {
  expect(cleanNumberInput(text, '', maxLength)).toBe(expected);
});

test.each([
  ['192 0000 0019', '19200000019'],
  ['\u202d+86 192-0000-0019\u202c', '19200000019'],
  ['\u2068+86\u00a0192\u00a00000\u00a00019\u2069 ', '19200000019'],
  [' 粤B 12345 ', '粤B12345'],
  ['云A·F9036', '云AF9036'],
  ['云A.F9036', '云AF9036'],
  ['云a-f90', '云af90'],
  ['云 A · D12345', '云AD12345'],
  ['云A·1234挂', '云A1234挂'],
  ['云A·F9036 李师傅', '云A·F9036 李师傅'],
  ['晋 Li', '晋 Li'],
  ['云A 2号库', '云A 2号库'],
  ['HT-20261', 'HT-20261'],
  ['云A-2026-0001', '云A-2026-0001'],
  ['李 19200000019', '李 19200000019'],
  ['1 2', '1 2'],
  ['A-1', 'A-1'],
  ['010-1234567', '010-1234567'],
  ['192-0000-0019-2', '192-0000-0019-2'], // no mobile number has twelve digits
  ['  ', ''],
])('typing "%s" searches for "%s"', (text, searchText) => expect(toSearchText(text)).toBe(searchText));
