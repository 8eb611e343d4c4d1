/*
 * Cancels the user's account once an SMS code has been entered. CodePage collects the code and
 * passes it to `cancelAccount`, which calls `ensureConsent` first and sends the cancellation
 * request only if that returns true. The session stays open until the user confirms the success
 * message, and confirming it leads to the login page.
 */
import { api } from '@/app/api';
import type { AcceptedAgreement } from '@/app/api/apiTypes';
import { type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { endSessionAndGoToLogin } from '@/app/request';
import { store } from '@/app/stores';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';

import { CodePage, showMessage } from './parts/CodePage';

/**
 * Used both to look up the consent and to record it, so the two requests concern the same
 * agreement.
 */
const dealCode = 'cancellation';

/** Verifies the account's mobile number by SMS code, and cancels the account. */
export function AccountCancelPhone({ route }: ScreenProps<'AccountCancelPhone'>) {
  const { title, content, versionNum, appCode } = route.params;
  const { mobile = '', wholeMobile = '' } = store.userStore.userBaseInfo;

  /** Makes sure that the platform has the user's consent to the cancellation notice. Returns true if it does. */
  async function ensureConsent() {
    const consentReply = await api.user.getUserDeal({ dealCode });
    // Returns undefined, which stops `cancelAccount`. An expired session brings up its own dialog,
    // so a tip here would be a second message about the same problem.
    if (requiresLoginOrCertification(consentReply)) return;
    if (!consentReply.success)
      return void tip((consentReply.data as { reason?: string } | null)?.reason ?? consentReply.msg);
    // The data can also be an object with a reason. An object is truthy, so only a strict
    // comparison proves consent.
    if (consentReply.data === true) return true;
    const acceptedNotice: AcceptedAgreement = {
      dealCode,
      dealContent: content,
      dealTitle: title,
      terminalCode: appCode,
      versionNum,
    };
    const reply = await api.user.addUserDeal([acceptedNotice]);
    if (!reply.success && !requiresLoginOrCertification(reply)) tip(reply.msg);
    return reply.success;
  }

  async function cancelAccount(code: string) {
    if (!(await ensureConsent())) return;
    // Sends the whole number, because `mobile` is meant for display and can be masked, as in
    // 138****0001.
    const reply = await api.user.logoutUser({ code, mobile: wholeMobile });
    if (requiresLoginOrCertification(reply)) return;
    if (reply.success)
      showMessageBox({
        text: '注销成功',
        okText: '确定',
        isClickBg: false,
        okFn: () => endSessionAndGoToLogin('Setting'),
      });
    else if (reply.isLost) showMessage('网络异常，账号可能已经注销，重新登录即可确认');
    else showMessageBox({ title: '温馨提示', text: reply.msg, okText: '确定' });
  }

  return (
    <CodePage
      mobile={mobile}
      requestCode={() => api.user.sendLogoutVerificationCode({ mobile: wholeMobile })}
      onSubmit={cancelAccount}
    />
  );
}
