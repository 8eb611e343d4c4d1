/*
 * Configures the shared record page for the repair account: the chosen month and types become
 * request fields, and a pressed row is handed whole to the detail page.
 */
import { observer } from 'mobx-react-lite';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { BalanceChangeRow, RecordPage } from '@/business/oil';
import { openArticle } from '@/common/agreements/openArticle';

import { balanceChangeTypeOptions, getMonthDateTimeRange, toTypeCodes } from './changes';

const list = {
  keyProps: 'userAccountChangeId',
  pageSize: 20,
} as const;

/** The deposits to the driver's repair account and the payments from it, month by month. */
export const RepairRecord = observer(function RepairRecord() {
  // Without a userId, the spread below adds no endpoint to listSource, so the list has nothing to
  // query for an unknown user. The observer wrapper renders the page again when the store's userId
  // changes, and the endpoint is then included.
  const { userId } = useStore().userStore.userBaseInfo;
  return (
    <RecordPage
      title="交易记录"
      action={{ text: '说明', icon: 'iconUnconfirmedGray', onClick: () => openArticle('repairRecords') }}
      periodKind="month"
      monthFormat="YYYY年MM月"
      sections={{ types: { title: '类型', multiple: true, options: balanceChangeTypeOptions } }}
      listSource={{ ...list, ...(userId && lists.repair.queryUserAccountChange) }}
      toRequestFields={({ startTime, selection }) => ({
        userId,
        ...getMonthDateTimeRange(startTime),
        userBusinessTypeList: toTypeCodes(selection?.types),
      })}
      renderRow={(change) => (
        <BalanceChangeRow
          type={change.userBusinessType}
          change={{
            money: change.moneyTotal,
            createTime: change.createTime,
            afterBalanceMoney: change.afterBalanceMoneyTotal,
          }}
          onClick={() => goTo('DriverRepairDetail', { itemDetail: change })}
        />
      )}
      emptyText="您暂时还没有交易记录噢~"
    />
  );
});
