/*
 * Checks an SMS code and, if it is right, opens the page for setting a password with the same
 * route parameters.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps, tip } from '@/app/navigation';

import { CodePage } from './parts/CodePage';

/** Verifies the mobile number by SMS code before the user sets a new password. */
export function InputCode({ route }: ScreenProps<'InputCode'>) {
  const { mobile, routerFrom, userInfo } = route.params;
  // With the route 'setPwd', requests use the user's whole number while the page goes on showing
  // `mobile`. In other cases, or if the whole number is missing or empty, `mobile` serves for
  // both.
  const wholeMobile = (routerFrom === 'setPwd' && userInfo?.wholeMobile) || mobile;

  async function checkCodeAndContinue(code: string) {
    const reply = await api.user.chekeCode({ mobile: wholeMobile, code });
    if (!reply.success) return tip(reply.msg);
    goTo('SetPassword', { mobile, routerFrom, userInfo });
    return true;
  }
  return (
    <CodePage
      mobile={mobile}
      requestCode={() => api.user.requireSmsCode({ mobile: wholeMobile })}
      onSubmit={checkCodeAndContinue}
      requestsCodeOnMount
    />
  );
}
