/*
 * Shows the changes of the account that `cur` selects, with filters by type and time, and opens
 * the detail page for a change. The same `cur` decides which types are offered and which account
 * the list is requested for. `orderByType` is 1 before any filter is set; once there is a
 * selection without an order, it is null.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { BalanceChangeRow, formatTotal, noTransactionsText, RecordPage, timeOrderSection } from '@/business/oil';
import type { AccountHistoryEntry } from '@/business/oil/apiTypes';
import { _ } from '@/common';

import { accountTypeOf, isInternalAccount } from './account';

/** The balance history of one of the two Shell accounts. */
export function QvyhShellEntChangeRecord({ route }: ScreenProps<'QvyhShellEntChangeRecord'>) {
  const { cur } = route.params;

  // Returns undefined if the request fails, but an empty list if it succeeds without data, so the
  // two cases stay distinct.
  async function loadTypes() {
    // Only the internal account restricts the types; for the other one the request has no fields.
    const reply = await api.energy.getBusinessTypeListShell(isInternalAccount(cur) ? { entAccountType: 1 } : {});
    return reply.success ? (reply.data ?? []).map(({ code, name }) => ({ name, val: code })) : undefined;
  }
  const renderChange = (change: AccountHistoryEntry) => {
    // The defaults replace undefined but not null.
    const { businessType, enterpriseAccountChangeId, money = '', afterBalanceMoney = '' } = change;
    // Only the row gets the formatted texts; the detail page loads the change again by its id.
    const [amount, balance] = [money, afterBalanceMoney].map(_.formatPrice);
    return (
      <BalanceChangeRow
        type={businessType}
        change={{ ...change, money: amount, afterBalanceMoney: balance }}
        onClick={() =>
          goTo('QvyhShellEntBalanceChangeDetail', { title: businessType?.name ?? '', enterpriseAccountChangeId })
        }
      />
    );
  };
  return (
    <RecordPage
      title="账户明细"
      sections={{ types: { title: '类型', multiple: true, options: loadTypes }, order: timeOrderSection }}
      listSource={{
        ...lists.shell.pageEntAccountChangeOut,
        keyProps: 'enterpriseAccountChangeId',
      }}
      toRequestFields={({ startTime, endTime, selection }) => ({
        businessTypeList: selection?.types ?? null,
        entAccountType: accountTypeOf(cur),
        startTime,
        endTime,
        orderByType: selection ? (selection.order ?? null) : 1,
      })}
      toTotals={(data) => [['拨油总计', formatTotal(data.entDistributionTotal)]]}
      picture="cardXiushi" // sic
      renderRow={renderChange}
      emptyText={noTransactionsText}
    />
  );
}
