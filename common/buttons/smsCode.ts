import type { ServerReply } from '@/app/request';

export const smsCodeLength = 4;

/** Returns the error message for a failed code request. If there was no reply, the user may still receive the SMS. */
export const getSmsCodeErrorMessage = (reply: ServerReply) =>
  reply.isLost ? '网络异常，如未收到验证码，请稍后重新获取' : '验证码发送失败';

/** Seconds until the user can request another SMS code. */
export const resendDelaySeconds = 60;
