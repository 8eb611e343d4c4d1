/*
 * Feeds complete and slightly damaged forms to the login decision and to the check behind the
 * button. The expected values fix both the order of the rules and the exact error texts that the
 * user gets to see.
 */
import { isComplete, type LoginForm, loginStep } from './loginStep';

const bySms: LoginForm = { mobile: '13800000001', code: '1234', password: '', loginWay: 1, agreed: true };
const byPassword: LoginForm = { ...bySms, code: '', password: 'abc123', loginWay: 2 };

// The password has 17 characters but the form is otherwise valid, so the error can come only from
// the password rule. That rule is reached only with loginWay 2.
test.each<[string, LoginForm, ReturnType<typeof loginStep>]>([
  ['asks for consent first', { ...bySms, agreed: false }, 'askConsent'],
  ['also asks for consent before a quick login', { ...bySms, agreed: false, pendingMethod: 'wechat' }, 'askConsent'],
  ['continues a quick login after consent', { ...bySms, mobile: '', pendingMethod: 'onePass' }, 'onePass'],
  ['logs in with an SMS code', bySms, 'sms'],
  ['logs in with a password', byPassword, 'password'],
  ['rejects a form without a mobile number', { ...bySms, mobile: '' }, { error: '请输入手机号' }],
  ['rejects an invalid mobile number', { ...bySms, mobile: '23800000001' }, { error: '请输入正确的手机号码' }],
  ['rejects a password of 17 characters', { ...byPassword, password: 'a'.repeat(17) }, { error: '密码错误' }],
])('the login page %s', (_, form, step) => expect(loginStep(form)).toEqual(step));

// With an empty password, the code alone must complete the form, and the reverse holds for
// passwordless codes.
test.each([
  [bySms, true],
  [byPassword, true],
  [{ ...bySms, code: '123' }, false],
  [{ ...bySms, mobile: '1380000000' }, false],
])('enables the login button only if the form is complete (case %$)', (form, isEnabled) =>
  expect(isComplete(form)).toBe(isEnabled),
);
