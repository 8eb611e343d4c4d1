import { closePage, detached, goBack, messageBox, type ScreenProps, sendEvent } from '@/app/navigation';
import { isRedirected } from '@/app/utils/isReply';
import { ContractSignWebPage } from '@/business/signing/ContractSignWebPage';
import { mayHaveSucceeded } from '@/common';

import { isUnreported, reportSignature } from './signatures';

/** Signs a contract on the platform's page and tells the platform that it was done. */
export function WholesaleContractSign({ route }: ScreenProps<'WholesaleContractSign'>) {
  const { signRequisiteData } = route.params;

  /** It was signed once and for all: only this report may have to be sent again, whatever page the user is on by then. */
  const complete = (): Promise<boolean> =>
    detached(async () => {
      const reply = await reportSignature(signRequisiteData.id);
      if (reply.success) {
        sendEvent('refrasWholesaleContractList');
        closePage(route.key);
      } else if (isUnreported(signRequisiteData.id) && !isRedirected(reply)) {
        // The same report may arrive twice: there is nothing to look up first.
        const why = mayHaveSucceeded(reply) ? '网络异常，请重试' : reply.msg;
        const text = `合同已签署，但结果未能上报：${why}`;
        messageBox({ title: '提示', text, okText: '重试', okFn: complete, cancelText: '取消', isClickBg: false });
      }
      return reply.success;
    });
  return (
    <ContractSignWebPage namesAll signRequisiteData={signRequisiteData} onLeave={() => goBack()} onSigned={complete} />
  );
}
