import { api } from '@/app/api';
import { goTo } from '@/app/navigation';

import type { Series } from '../periods';
import type { RankingRow } from '../ranking';

import { CarriageRankingCard } from './CarriageRankingCard';
import { TrendCard } from './TrendCard';

/** What each side sees: publishers owe the freight that carriers earn. */
const sides = {
  Publish: {
    ranking: api.supply.listTyOrderSourceStatistics<RankingRow[]>,
    more: 'TotalMoreSource',
    freight: api.supply.statisticsForEnterpriseWaybillFreight<Series>,
    owed: '应付',
  },
  Carriage: {
    ranking: api.supply.listCyOrderSourceStatistics<RankingRow[]>,
    more: 'TotalMore',
    freight: api.supply.statisticsForFreightPayee<Series>,
    owed: '应收',
  },
} as const;

/** Ranking, freight and service fees of a publisher or a carrier, each with a link to the details. */
export function SummaryCards({ side: routerFrom }: { side: keyof typeof sides }) {
  const { ranking, more, freight, owed } = sides[routerFrom];
  return (
    <>
      <CarriageRankingCard load={ranking} openMore={() => goTo(more)} />
      <TrendCard
        title={`${owed}运费统计`}
        billsText="运费账单"
        openBills={() => goTo('SupplySharingFreightSettleList', { routerFrom })}
        label={`${owed}运费总计 (万元)`}
        load={freight}
        openDetails={() => goTo('SupplySharingFreightDetailList', { routerFrom })}
        delay={1000}
      />
      <TrendCard
        title="应付服务费统计"
        billsText="服务费账单"
        openBills={() => goTo('SupplySharingServiceChargeList', { routerFrom })}
        label="应付服务费总计 (元)"
        load={api.supply.statisticsForService<Series>}
        openDetails={() => goTo('SupplySharingServiceChargeDetailList', { routerFrom })}
        color="#FF8916"
        delay={2000}
      />
    </>
  );
}
