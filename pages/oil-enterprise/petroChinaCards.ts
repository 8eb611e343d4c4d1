import { api } from '@/app/api';
import type { OilSubCard } from '@/business/oil';
import type { CardRequest, CardStateRequest } from '@/business/oil/apiTypes';

import type { AllocationPurpose, AllocationRequest, AllocationTerms, CardAmount } from './apiTypes';

/** The services for managing the sub-cards of the PetroChina account. */
export const petroChinaServices = {
  updateState: (card: CardStateRequest) => api.rebate.updateState(card),
  balanceBack: (card: CardRequest) => api.rebate.balanceBack(card),
  checkDistribution: ({ userAccountId }: OilSubCard) => api.fuel.checkDistributionEnt({ userAccountId }),
};

/** Whether the card belongs to the company itself. Organisations manage their own cards. */
export const belongsToHeadOffice = ({ organizationName }: OilSubCard) => organizationName === '总部';

export const loadPurposes = () => api.rebate.queryPurposeList({});

type OptionalPurpose = AllocationPurpose | undefined;
type OptionalRoad = { name: string; bizCode: string } | undefined;

/** Returns the request body for allocating money to one card, or to several cards at once. */
export function toAllocationFields(
  cards: readonly OilSubCard[],
  purpose: OptionalPurpose,
  road: OptionalRoad,
  isSingleCardRequest: boolean,
): AllocationRequest {
  const sharedFields: AllocationTerms = {
    remark: '',
    proof: '',
    distributionPurposeId: purpose?.distributionPurposeId,
    ...(road && ({ roadMarkId: road.bizCode, roadMarkName: road.name } satisfies Partial<AllocationTerms>)),
  };
  if (isSingleCardRequest)
    return { ...sharedFields, distributionMoney: cards[0].money, userAccountId: cards[0].userAccountId };
  const detailRequests = cards.map(({ money, uniqueKey }): CardAmount => ({ distributionMoney: money, uniqueKey }));
  return { ...sharedFields, detailRequests };
}
