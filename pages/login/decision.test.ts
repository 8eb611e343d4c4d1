/*
 * Runs hand-made forms through the two pure functions of the login form, one giving the next step
 * and the other the state of the button. Each case changes one or two fields of a complete form,
 * so a failure points at one rule.
 */
import { isComplete, type LoginForm, loginStep } from './decision';

const bySms: LoginForm = { mobile: '13800000001', code: '1234', password: '', loginWay: 1, agreed: true };
const byPassword: LoginForm = { ...bySms, code: '', password: 'abc123', loginWay: 2 };

// The waiting quick login has an empty number and still passes, so waiting must be looked at
// before the number.
test.each<[string, LoginForm, ReturnType<typeof loginStep>]>([
  ['no consent', { ...bySms, agreed: false }, 'askConsent'],
  ['no consent for a quick login', { ...bySms, agreed: false, waiting: 'wechat' }, 'askConsent'],
  ['a waiting quick login', { ...bySms, mobile: '', waiting: 'onePass' }, 'onePass'],
  ['an SMS code', bySms, 'sms'],
  ['a password', byPassword, 'password'],
  ['no number', { ...bySms, mobile: '' }, { refuse: '请输入手机号' }],
  ['a number that is none', { ...bySms, mobile: '23800000001' }, { refuse: '请输入正确的手机号码' }],
  ['a password of 17 characters', { ...byPassword, password: 'a'.repeat(17) }, { refuse: '密码错误' }],
])('%s', (_, form, step) => expect(loginStep(form)).toEqual(step));

// '123' is one digit short of a code, and '1380000000' has 10 digits, not 11.
test.each([
  [bySms, true],
  [byPassword, true],
  [{ ...bySms, code: '123' }, false],
  [{ ...bySms, mobile: '1380000000' }, false],
])('the button of %j can be pressed: %p', (form, complete) => expect(isComplete(form)).toBe(complete));
