/*
 * Shows the account's balance changes as a filterable list with totals, and opens the details of a
 * change when its row is tapped. `RecordPage` holds the chosen period and filters; the callbacks
 * here translate them into request fields, and the reply into totals and rows.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import {
  BalanceChangeRow,
  formatTotal,
  noTransactionsText,
  optionsOf,
  RecordPage,
  timeOrderSection,
} from '@/business/oil';

/**
 * The only transfer code in `typeOptions`. The request expands it: choosing types 1 and 19 sends
 * [1, 19, 20], while no selection at all sends null.
 */
const outgoingTransferCode = 19;
/**
 * Has no option of its own, so it reaches the request only together with `outgoingTransferCode`.
 */
const incomingTransferCode = 20;
const typeOptions = optionsOf({
  1: '充值',
  2: '拨油',
  3: '拨油收回',
  4: '机构余额收回',
  5: '余额收回',
  6: '返利',
  7: '充值返利',
  8: '机构充值',
  [outgoingTransferCode]: '企业拨油',
});

/** The balance history of the company's PetroChina account. */
export const BalanceChangeRecord = () => (
  <RecordPage
    title="账户明细"
    sections={{ types: { title: '类型', multiple: true, options: typeOptions }, order: timeOrderSection }}
    listSource={{
      ...lists.fuel.pageEntAccountChangeOut,
      keyProps: 'enterpriseAccountChangeId',
    }}
    toRequestFields={({ startTime, endTime, selection }) => ({
      startTime,
      endTime,
      // Transfers between companies have one code for each direction, but the user sees them as one type.
      businessTypeList:
        selection?.types.flatMap((code) => (code === outgoingTransferCode ? [code, incomingTransferCode] : [code])) ??
        null,
      orderByType: selection?.order ?? 1,
    })}
    toTotals={(data) => [
      ['充值', formatTotal(data.rechargeTotal)],
      ['返利', formatTotal(data.entRebateTotal)],
      ['拨油', formatTotal(data.entDistributionTotal)],
    ]}
    picture="cardXiushi" // sic
    renderRow={(change) => (
      <BalanceChangeRow
        type={change.businessType}
        change={change}
        onClick={() =>
          goTo('BalanceChangeDetail', {
            title: change.businessType?.name ?? '',
            enterpriseAccountChangeId: change.enterpriseAccountChangeId,
          })
        }
      />
    )}
    emptyText={noTransactionsText}
  />
);
