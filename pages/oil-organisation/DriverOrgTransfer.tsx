import { goTo, pushPage, type ScreenProps } from '@/app/navigation';
import { AllocationPage } from '@/business/oil';
import { useServerData } from '@/common';

import { allocateMoney, loadBalance } from './services';

/** Allocates money from an organisation's account to one or more of its cards. */
export function DriverOrgTransfer({ route }: ScreenProps<'DriverOrgTransfer'>) {
  const { card, routeFrom, currentEnterprise } = route.params;
  const { organizationId } = currentEnterprise;
  return (
    <AllocationPage
      card={card}
      routeFrom={routeFrom}
      balanceTitle="机构账户余额"
      balanceResult={useServerData(loadBalance, organizationId)}
      clearsEqualAmountOnApply
      openCardSelection={(cardList) => goTo('DriverOrgSelectCard', { cardList, currentEnterprise })}
      send={(cards) => allocateMoney(cards, organizationId)}
      openRecords={() => pushPage('DirverOrgOilManage', { currentEnterprise })}
    />
  );
}
