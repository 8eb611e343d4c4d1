/*
 * Wraps the contract's signing page. Signing leads to the result page, while leaving goes back one
 * page. If the user came from the list of applications, that list is first told to refresh, as its
 * entry may be outdated.
 */
import { useNoSwipeBack } from '@/app/host';
import { goBack, goTo, msg, type ScreenProps } from '@/app/navigation';
import { ContractSignWebPage } from '@/business/signing/ContractSignWebPage';

/** Shows a loan contract for the company to sign. */
export function LendivaViewContract({ route }: ScreenProps<'LendivaViewContract'>) {
  const { comeFromRouter, signRequisiteData } = route.params;
  useNoSwipeBack();
  function handleLeave() {
    if (comeFromRouter === 'LendivaApplyRecord') msg.emit('refreshLendivaApplyRecord');
    goBack();
  }
  return (
    <ContractSignWebPage
      signRequisiteData={signRequisiteData}
      skipsCache
      onLeave={handleLeave}
      onSigned={() => goTo('LendivaSignContractResult', { comeFromRouter })}
    />
  );
}
