/*
 * Lists the transactions on one driver's account, a month at a time, and opens the details of a
 * transaction when its row is tapped. The type code decides the sign and colour of each amount, as
 * well as which rows the filter keeps.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors } from '@/app/theme';
import {
  formatDateTime,
  formatYuanIfKnown,
  noTransactionsText,
  optionsOf,
  RecordPage,
  RecordRow,
  withoutSign,
} from '@/business/oil';

import type { AccountTransaction } from './apiTypes';

const typeOptions = optionsOf({ 1: '拨油', 2: '拨油退回', 3: '核销', 4: '核销退款', 5: '余额转出', 6: '余额转入' });

/** Allocations, refunds for fuel, and transfers from other drivers. */
const incomingTypeCodes = [1, 4, 6];

/** The transactions on a driver's account for the platform's own stations. */
export const DriverAccountChangeRecordQvyz = ({ route }: ScreenProps<'DriverAccountChangeRecordQvyz'>) => {
  // Without this id, the spread into `listSource` below adds nothing, so the page has no list to
  // request.
  const { accountCarownerId } = route.params;
  // The sign comes from the type and replaces any sign in `money`: 12.50 reads "- ¥12.50" for type
  // 5 and "+ ¥12.50" for type 6. A zero or missing amount is left blank.
  const renderTransaction = ({ id, businessType, money, createTime, balance }: AccountTransaction) => {
    // A missing type counts as code 0, which isn't in the list, so it is shown as outgoing.
    const isIncoming = incomingTypeCodes.includes(businessType?.code ?? 0);
    return (
      <RecordRow
        title={businessType?.name}
        amount={Number(money) ? `${isIncoming ? '+' : '-'} ¥${withoutSign(money)}` : ''}
        amountColor={isIncoming ? Colors.success4 : Colors.text6}
        lines={[[formatDateTime(createTime), formatYuanIfKnown(balance) && `余额:${formatYuanIfKnown(balance)}`]]}
        onClick={() =>
          goTo('OilPlatformBalanceChangeDetailQvyz', { title: businessType?.name ?? '', transactionId: id })
        }
      />
    );
  };
  return (
    <RecordPage
      title="油卡明细"
      periodKind="month"
      sections={{ types: { title: '类型', multiple: true, options: typeOptions } }}
      listSource={{
        ...(accountCarownerId && lists.energy.pageTransactionRecord),
      }}
      toRequestFields={({ startTime, endTime, selection }) => ({
        accountCarownerId,
        businessTypeList: selection?.types ?? null,
        startTime,
        endTime,
        businessOrderNo: '',
      })}
      renderRow={renderTransaction}
      emptyText={noTransactionsText}
    />
  );
};
