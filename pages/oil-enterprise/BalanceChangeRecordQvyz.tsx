import { lists } from '@/app/api/tables/lists';
import {
  type ChangeRecord,
  ChangeRow,
  type Coded,
  noDetails,
  optionsOf,
  RecordPage,
  timeOrder,
  totalText,
} from '@/business/oil';

type AccountChange = ChangeRecord & { id: string; businessType?: Coded };

/** The money that the company has allocated to drivers for the platform's own stations, or recalled from them. */
export const BalanceChangeRecordQvyz = () => (
  <RecordPage
    title="油卡明细"
    sections={{
      types: { title: '类型', several: true, options: optionsOf({ 1: '拨油', 2: '拨油收回' }) },
      order: timeOrder,
    }}
    list={lists.energy.pageEntAccountChangeOut}
    fields={({ startTime, endTime, choices }) => ({
      startTime,
      endTime,
      businessTypeList: choices?.types ?? [],
      orderByType: choices?.order ?? null,
    })}
    totals={(data) => [
      ['拨油', totalText(data.distributionMoneyTotal)],
      ['拨油收回', totalText(data.distributionBackMoneyTotal)],
    ]}
    picture="cardXiushi" // sic
    renderRow={(change: AccountChange) => <ChangeRow type={change.businessType} change={change} />}
    emptyText={noDetails}
  />
);
