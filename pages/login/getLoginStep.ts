import { ValidConst } from '@/app/utils';
import { smsCodeLength } from '@/common/buttons/smsCode';

/** The state of the login page when the user tries to log in. */
export type LoginForm = {
  mobile: string;
  code: string;
  password: string;
  /** 1 = by SMS code, 2 = by password. */
  loginWay: 1 | 2;
  hasAgreed: boolean;
  /** The WeChat or one-click login that continues once the user has given consent. */
  pendingMethod?: 'wechat' | 'onePass';
};

type LoginStep = 'askConsent' | 'wechat' | 'onePass' | 'sms' | 'password' | { error: string };

/** Returns the next step when the user tries to log in. Without consent, no login starts. */
export function getLoginStep({ mobile, password, loginWay, hasAgreed, pendingMethod }: LoginForm): LoginStep {
  if (!hasAgreed) return 'askConsent';
  if (pendingMethod) return pendingMethod;
  if (!mobile) return { error: '请输入手机号' };
  if (!ValidConst.phone.test(mobile)) return { error: '请输入正确的手机号码' };
  if (loginWay === 1) return 'sms';
  return ValidConst.password.test(password) ? 'password' : { error: '密码错误' };
}

/** Whether the login button is enabled. */
export const isFormComplete = ({ mobile, code, password }: LoginForm) =>
  mobile.length === 11 && (code.length === smsCodeLength || password !== '');
