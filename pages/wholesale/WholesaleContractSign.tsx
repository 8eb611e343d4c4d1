import { api } from '@/app/api';
import { goBack, type ScreenProps, sendEvent, tip } from '@/app/navigation';
import { ContractSignWebPage } from '@/common/signing/ContractSignWebPage';

/** Signs a contract on the platform's page and tells the platform that it was done. */
export function WholesaleContractSign({ route }: ScreenProps<'WholesaleContractSign'>) {
  const { signRequisiteData } = route.params;

  async function complete() {
    const reply = await api.wholesale.updateContractState({ id: signRequisiteData.id });
    if (reply.success) {
      sendEvent('refrasWholesaleContractList');
      goBack();
    } else tip(reply.msg);
    return reply.success;
  }
  return <ContractSignWebPage signRequisiteData={signRequisiteData} onLeave={() => goBack()} onSigned={complete} />;
}
