/*
 * Checks that an invitation survives being written and parsed again, and that unsuitable texts
 * give undefined.
 */
import { createJoinCode, parseAppQrCode } from './appQrCodes';

// Unencoded, the `&` would cut the name off after 远航, and the `+` would be read as a space.
test("reads an invitation code correctly, no matter which characters the company's name contains", () => {
  expect(parseAppQrCode(createJoinCode('E1', '远航&顺达 物流+50%?', 2))).toEqual({
    action: 'join',
    enterpriseId: 'E1',
    entName: '远航&顺达 物流+50%?',
    memberType: 2,
  });
});

test.each([
  ['https://example.com/join?enterpriseId=1'],
  ['qvor://join'],
  ['qvor://login?code='],
  ['6901234567890'],
  [''],
])('%p is not one of our codes', (text) => expect(parseAppQrCode(text)).toBeUndefined());
