/*
 * Pins down the order of the checks before a login and the condition for enabling the button. Both
 * functions are pure, so the cases need no page or platform, only variations of two complete
 * forms.
 */
import { getLoginStep, isFormComplete, type LoginForm } from './getLoginStep';

const smsForm: LoginForm = { mobile: '13800000001', code: '1234', password: '', loginWay: 1, hasAgreed: true };
const passwordForm: LoginForm = { ...smsForm, code: '', password: 'abc123', loginWay: 2 };

// Consent outranks a pending method, and a pending method outranks the form fields: the 'onePass'
// case has no mobile number and must not produce an error.
test.each<[string, LoginForm, ReturnType<typeof getLoginStep>]>([
  ['asks for consent first', { ...smsForm, hasAgreed: false }, 'askConsent'],
  [
    'also asks for consent before a quick login',
    { ...smsForm, hasAgreed: false, pendingMethod: 'wechat' },
    'askConsent',
  ],
  ['continues a quick login after consent', { ...smsForm, mobile: '', pendingMethod: 'onePass' }, 'onePass'],
  ['logs in with an SMS code', smsForm, 'sms'],
  ['logs in with a password', passwordForm, 'password'],
  ['rejects a form without a mobile number', { ...smsForm, mobile: '' }, { error: '请输入手机号' }],
  ['rejects an invalid mobile number', { ...smsForm, mobile: '23800000001' }, { error: '请输入正确的手机号码' }],
  ['rejects a password of 17 characters', { ...passwordForm, password: 'a'.repeat(17) }, { error: '密码错误' }],
])('the login page %s', (_, form, step) => expect(getLoginStep(form)).toEqual(step));

// The last two forms each break one half of the condition: a code of 3 digits instead of 4, and a
// number of 10 digits instead of 11.
test.each([
  [smsForm, true],
  [passwordForm, true],
  [{ ...smsForm, code: '123' }, false],
  [{ ...smsForm, mobile: '1380000000' }, false],
])('enables the login button only if the form is complete (case %$)', (form, isEnabled) =>
  expect(isFormComplete(form)).toBe(isEnabled),
);
