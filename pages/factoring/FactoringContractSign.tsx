import { goBack, refresh, type ScreenProps } from '@/app/navigation';
import { ContractSignWebPage } from '@/business/signing/ContractSignWebPage';

function leave() {
  refresh('FactoringContract');
  goBack();
}

/** One factoring contract; afterwards the list shows what is left to sign. */
export const FactoringContractSign = ({ route }: ScreenProps<'FactoringContractSign'>) => (
  <ContractSignWebPage signRequisiteData={route.params.signRequisiteData} onLeave={leave} onSigned={leave} />
);
