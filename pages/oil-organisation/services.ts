import { api } from '@/app/api';
import { requireData, type ServerReply } from '@/app/request';
import type { OilSubCard } from '@/business/oil';
import type { CardRequest, CardStateRequest, UserQuery } from '@/business/oil/apiTypes';

import type { CardAmount, CardQuery } from './apiTypes';

/** The services that an organisation's administrator uses to manage its sub-cards. */
export const organisationCardServices = {
  cardName: '油卡',
  updateState: (card: CardStateRequest) => api.rebate.orgUpdateState(card),
  balanceBack: (card: CardRequest) => api.rebate.orgBlanceBack(card), // sic
  checkDistribution: ({ organizationId, userAccountId }: OilSubCard) =>
    api.fuel.checkDistribution({ organizationId, userAccountId }),
};

type Reply<Field extends string, Row> = ServerReply<Partial<Record<Field, Row[]>> | null>;

const toRowsReply = <Field extends string, Row>(reply: Reply<Field, Row>, field: Field): ServerReply<Row[]> =>
  reply.success ? { ...reply, data: reply.data?.[field] ?? [] } : { ...reply, data: undefined };

const allRowsParams = { pageSize: 10000, pageNo: 1 };

/** Loads the users who can become an organisation's administrator. */
export const loadAdminCandidates = async (nameOrMobile: string) =>
  toRowsReply(await api.fuel.queryNotRealUserList({ ...allRowsParams, nameOrMobile }), 'result');

/** Loads the users who can get a card from one of the company's organisations. */
export async function loadUsers(nameOrMobile: string, enterpriseId?: string) {
  const fields: UserQuery = { ...allRowsParams, nameOrMobile, enterpriseId };
  return toRowsReply(await api.rebate.queryUserList(fields), 'result');
}

/** Loads an organisation's enabled driver cards. */
export async function loadOrganisationCards(authorizeUserOrCardNo: string, organizationId?: string) {
  const fields: CardQuery = {
    authorizeUserOrCardNo,
    pageSize: 100000,
    pageNo: 1,
    organizationId,
    cardType: 2,
    state: 1,
  };
  return toRowsReply(await api.fuel.pageDistributionUserAccount(fields), 'list');
}

type CardWithAmount = Pick<OilSubCard, 'userAccountId' | 'money'>;

/** Allocates money to a single card or, with one batch request, to several cards. */
export function allocateMoney(cards: readonly CardWithAmount[], organizationId?: string) {
  const allocations = cards.map(({ userAccountId, money }): CardAmount => ({
    userAccountId,
    distributionMoney: money,
  }));
  if (allocations.length === 1) return api.rebate.orgDistributionByAccountId({ ...allocations[0], organizationId });
  return api.rebate.orgDistributionBatch({ detailRequests: allocations, organizationId });
}

export async function loadBalance(organizationId?: string): Promise<ServerReply<number | string | undefined>> {
  const reply = await requireData(api.rebate.distributionManage({ organizationId }));
  return reply.success ? { ...reply, data: reply.data.accountBalance } : { ...reply, data: undefined };
}
