/** Digits of a code that comes by SMS. */
export const codeLength = 4;

/** What is told when a code was asked for in vain; without a reply it may be on its way. */
export const codeFailure = (reply: { code: number }) =>
  reply.code ? '验证码发送失败' : '网络异常，如未收到验证码，请稍后重新获取';

/** Seconds until another code may be asked for by SMS. */
export const codeWait = 60;
