import { goBack, remountPages, type ScreenProps } from '@/app/navigation';
import { ContractSignWebPage } from '@/business/signing/ContractSignWebPage';

function reloadListAndGoBack() {
  remountPages('FactoringContract');
  goBack();
}

/**
 * Shows a factoring contract for signing. When the page closes, the list reloads to show which contracts are left to
 * sign.
 */
export const FactoringContractSign = ({ route }: ScreenProps<'FactoringContractSign'>) => (
  <ContractSignWebPage
    signRequisiteData={route.params.signRequisiteData}
    onLeave={reloadListAndGoBack}
    onSigned={reloadListAndGoBack}
  />
);
