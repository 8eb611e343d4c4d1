import { goBack, goBackFrom, runDetached, type ScreenProps, sendDeviceEvent, showMessageBox } from '@/app/navigation';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { ContractSignWebPage } from '@/business/signing/ContractSignWebPage';
import { mayHaveSucceeded } from '@/common';

import { isUnreported, reportSignature } from './signatures';

/** Signs a contract on the platform's page, then reports the signature to the platform. */
export function WholesaleContractSign({ route }: ScreenProps<'WholesaleContractSign'>) {
  const { signRequisiteData } = route.params;

  /**
   * Reports the signature. If that fails, only the report is repeated, because the contract is already signed. The user
   * may be on another page by then.
   */
  const reportAndClose = (): Promise<boolean> =>
    runDetached(async () => {
      const reply = await reportSignature(signRequisiteData.id);
      if (reply.success) {
        sendDeviceEvent('refrasWholesaleContractList');
        goBackFrom(route.key);
      } else if (isUnreported(signRequisiteData.id) && !requiresLoginOrCertification(reply)) {
        // Sending the same report twice is harmless, so the user can retry without checking the records first.
        const reason = mayHaveSucceeded(reply) ? '网络异常，请重试' : reply.msg;
        const text = `合同已签署，但结果未能上报：${reason}`;
        showMessageBox({
          title: '提示',
          text,
          okText: '重试',
          okFn: reportAndClose,
          cancelText: '取消',
          isClickBg: false,
        });
      }
      return reply.success;
    });
  return (
    <ContractSignWebPage
      showsAllMissingFields
      signRequisiteData={signRequisiteData}
      onLeave={() => goBack()}
      onSigned={reportAndClose}
    />
  );
}
