import { api } from '@/app/api';
import { goTo, pushPage, type ScreenProps } from '@/app/navigation';
import { requireData } from '@/app/request';
import { AllocationPage } from '@/business/oil';

import { isInternalAccount, toShellAllocationFields, validateCardsForBatch } from './account';

/** Allocates money from a Shell account to one or more sub-cards. */
export function QvyhShellEntOilTransfer({ route }: ScreenProps<'QvyhShellEntOilTransfer'>) {
  const { card, routeFrom, cur } = route.params;

  async function loadBalance() {
    const reply = await requireData(api.energy.entAccountDetail());
    if (!reply.success) return { ...reply, data: undefined };
    return { ...reply, data: isInternalAccount(cur) ? reply.data.inEntBalanceMoney : reply.data.entBalanceMoney };
  }
  return (
    <AllocationPage
      card={card}
      routeFrom={routeFrom}
      loadBalance={loadBalance}
      hidesZeroBalance
      openCardSelection={(cardList) =>
        goTo(isInternalAccount(cur) ? 'QvyhShellChargeShellCardChengdu' : 'QvyhShellEntChargeShellCard', {
          cardList,
          cur,
        })
      }
      validateExtraConditions={card ? undefined : validateCardsForBatch}
      send={(cards) => {
        const allocation = toShellAllocationFields(cards, cur, Boolean(card));
        return card ? api.energy.distributionByAccountId(allocation) : api.energy.distributionBatch(allocation);
      }}
      openRecords={() => pushPage('QvyhShellEntOilTransferRecord', { cur })}
    />
  );
}
