import { lists } from '@/app/api/tables/lists';
import {
  BalanceChangeRow,
  formatTotal,
  noTransactionsText,
  optionsOf,
  RecordPage,
  timeOrderSection,
} from '@/business/oil';

/** The money that the company has allocated to drivers for the platform's own stations, or recalled from them. */
export const BalanceChangeRecordQvyz = () => (
  <RecordPage
    title="油卡明细"
    sections={{
      types: { title: '类型', multiple: true, options: optionsOf({ 1: '拨油', 2: '拨油收回' }) },
      order: timeOrderSection,
    }}
    listSource={lists.energy.pageEntAccountChangeOut}
    toRequestFields={({ startTime, endTime, selection }) => ({
      startTime,
      endTime,
      businessTypeList: selection?.types ?? [],
      orderByType: selection?.order ?? null,
    })}
    toTotals={(data) => [
      ['拨油', formatTotal(data.distributionMoneyTotal)],
      ['拨油收回', formatTotal(data.distributionBackMoneyTotal)],
    ]}
    picture="cardXiushi" // sic
    renderRow={(change) => <BalanceChangeRow type={change.businessType} change={change} />}
    emptyText={noTransactionsText}
  />
);
