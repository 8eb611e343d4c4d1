/*
 * Puts together the statistics cards for one company role. `roleOptions` holds what differs
 * between the roles, and the cards load and draw their own data through the functions passed to
 * them. The role also travels to the bill and detail pages as `routerFrom`.
 */
import { api } from '@/app/api';
import { goTo } from '@/app/navigation';

import { CarriageRankingCard } from './CarriageRankingCard';
import { TrendCard } from './TrendCard';

/** What each role sees: publishers owe the freight that carriers earn. */
const roleOptions = {
  Publish: {
    loadRanking: api.supply.listTyOrderSourceStatistics,
    rankingPage: 'TotalMoreSource',
    loadFreight: api.supply.statisticsForEnterpriseWaybillFreight,
    owedText: '应付',
  },
  Carriage: {
    loadRanking: api.supply.listCyOrderSourceStatistics,
    rankingPage: 'TotalMore',
    loadFreight: api.supply.statisticsForFreightPayee,
    owedText: '应收',
  },
} as const;

/** Ranking, freight and service fees of a publisher or a carrier, each with a link to the details. */
export function SummaryCards({ companyRole: routerFrom }: { companyRole: keyof typeof roleOptions }) {
  // The service fee card takes nothing from this lookup: both roles use the same request and the
  // same texts, and differ just in `routerFrom`.
  const { loadRanking, rankingPage, loadFreight, owedText } = roleOptions[routerFrom];
  // The two trend cards wait 1000 and 2000 ms, so their charts are drawn one after the other.
  // Their labels name different units: 万元 for freight, 元 for service fees.
  return (
    <>
      <CarriageRankingCard load={loadRanking} openFullRanking={() => goTo(rankingPage)} />
      <TrendCard
        title={`${owedText}运费统计`}
        billsText="运费账单"
        openBills={() => goTo('SupplySharingFreightSettleList', { routerFrom })}
        label={`${owedText}运费总计 (万元)`}
        load={loadFreight}
        openDetails={() => goTo('SupplySharingFreightDetailList', { routerFrom })}
        delayMs={1000}
      />
      <TrendCard
        title="应付服务费统计"
        billsText="服务费账单"
        openBills={() => goTo('SupplySharingServiceChargeList', { routerFrom })}
        label="应付服务费总计 (元)"
        load={api.supply.statisticsForService}
        openDetails={() => goTo('SupplySharingServiceChargeDetailList', { routerFrom })}
        color="#FF8916"
        delayMs={2000}
      />
    </>
  );
}
