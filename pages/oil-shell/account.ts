import { type OilSubCard, plateOrCardNumberOf } from '@/business/oil';

import type { AllocationRequest, CardAmount } from './apiTypes';

/** 1: the company's separate Shell account for Chengdu (内部账户); anything else: its normal Shell account. */
type AccountParam = number | undefined;
export const isInternalAccount = (cur: AccountParam) => Number(cur) === 1;
/** The code that the services use for the account. */
export const accountTypeOf = (cur: AccountParam) => (isInternalAccount(cur) ? 1 : null);

/**
 * Returns a message if a card has no `uniqueKey`. Batch requests identify cards by this key, so such a card needs an
 * allocation of its own.
 */
export function validateCardsForBatch(cards: readonly OilSubCard[]) {
  const cardWithoutKey = cards.find(({ uniqueKey }) => !uniqueKey);
  return cardWithoutKey && `油卡“${plateOrCardNumberOf(cardWithoutKey)}”不能批量拨油，请在子卡管理中单独拨油`;
}

/** Returns the request body for allocating money to one card, or to several cards at once. */
export function toShellAllocationFields(
  cards: readonly OilSubCard[],
  cur: AccountParam,
  isSingleCardRequest: boolean,
): AllocationRequest {
  const [{ money: distributionMoney, userAccountId }] = cards;
  if (isSingleCardRequest) return { remark: '', distributionMoney, userAccountId };
  const detailRequests = cards.map(({ money, uniqueKey }): CardAmount => ({ distributionMoney: money, uniqueKey }));
  return { remark: '', detailRequests, entAccountType: accountTypeOf(cur) };
}
