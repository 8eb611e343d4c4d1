import { ValidConst } from '@/app/utils';
import { codeLength } from '@/common/buttons/smsCode';

/** What the login page knows when a login is asked for. */
export type LoginForm = {
  mobile: string;
  code: string;
  password: string;
  /** 1 by SMS code, 2 by password */
  loginWay: 1 | 2;
  agreed: boolean;
  /** A quick login that waits for the user's consent. */
  waiting?: 'wechat' | 'onePass';
};

type LoginStep = 'askConsent' | 'wechat' | 'onePass' | 'sms' | 'password' | { refuse: string };

/** Decides what a request to log in leads to; nothing starts without consent. */
export function loginStep({ mobile, password, loginWay, agreed, waiting }: LoginForm): LoginStep {
  if (!agreed) return 'askConsent';
  if (waiting) return waiting;
  if (!mobile) return { refuse: '请输入手机号' };
  if (!ValidConst.phone.test(mobile)) return { refuse: '请输入正确的手机号码' };
  if (loginWay === 1) return 'sms';
  return ValidConst.password.test(password) ? 'password' : { refuse: '密码错误' };
}

/** Whether the login button can be pressed. */
export const isComplete = ({ mobile, code, password }: LoginForm) =>
  mobile.length === 11 && (code.length === codeLength || password !== '');
