/*
 * Connects the shared allocation page to the Shell account that `cur` selects: its balance, its
 * card selection and its records. A `card` in the route means an allocation to that card alone;
 * without it, the user selects the cards.
 */
import { api } from '@/app/api';
import { goTo, pushPage, type ScreenProps } from '@/app/navigation';
import { requireData } from '@/app/request';
import { AllocationPage } from '@/business/oil';
import { useServerData } from '@/common';

import { isInternalAccount, toShellAllocationFields, validateCardsForBatch } from './account';

/**
 * One reply holds both balances, so `cur` only decides which of them is returned.
 */
async function loadBalance(cur: ScreenProps<'QvyhShellEntOilTransfer'>['route']['params']['cur']) {
  const reply = await requireData(api.energy.entAccountDetail());
  if (!reply.success) return { ...reply, data: undefined };
  return { ...reply, data: isInternalAccount(cur) ? reply.data.inEntBalanceMoney : reply.data.entBalanceMoney };
}

/** Allocates money from a Shell account to one or more sub-cards. */
export function QvyhShellEntOilTransfer({ route }: ScreenProps<'QvyhShellEntOilTransfer'>) {
  const { card, routeFrom, cur } = route.params;
  return (
    <AllocationPage
      card={card}
      routeFrom={routeFrom}
      balanceResult={useServerData(loadBalance, cur)}
      hidesZeroBalance
      openCardSelection={(cardList) =>
        goTo(isInternalAccount(cur) ? 'QvyhShellChargeShellCardChengdu' : 'QvyhShellEntChargeShellCard', {
          cardList,
          cur,
        })
      }
      validateExtraConditions={card ? undefined : validateCardsForBatch}
      send={(cards) => {
        // The presence of `card` decides both the fields and the endpoint, so these two lines must
        // agree. The extra check for batches is skipped for a single card.
        const allocation = toShellAllocationFields(cards, cur, Boolean(card));
        return card ? api.energy.distributionByAccountId(allocation) : api.energy.distributionBatch(allocation);
      }}
      openRecords={() => pushPage('QvyhShellEntOilTransferRecord', { cur })}
    />
  );
}
