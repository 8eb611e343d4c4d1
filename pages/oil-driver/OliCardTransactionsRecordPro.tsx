/*
 * Lists account transactions for one month, optionally narrowed to chosen types. The filter
 * changes the month and the type codes held here, and both go into the list's request parameters,
 * with the month converted to a date range. Tapping a row opens the details of that transaction by
 * its id.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { TransactionRow } from '@/business/cards';
import { getCurrentMonth, getMonthRange } from '@/business/oil';
import { QVHeader, QVListView, useStateWithDailyDefault } from '@/common';
import { HelpButton } from '@/common/agreements/HelpButton';

import type { AccountTransaction, TransactionType } from './apiTypes';
import { TransactionFilter } from './parts/TransactionFilter';
import { explanationArticleCode, formatSignedAmount, isExpense } from './transactions';

/**
 * The code is what the request carries, and it doesn't follow the position in this list: choosing
 * 核销 alone sends [3], not [1].
 */
const types: TransactionType[] = [
  { name: '核销', code: 3 },
  { name: '核销退款', code: 4 },
  { name: '拨油', code: 1 },
  { name: '拨油收回', code: 2 },
  { name: '余额转出', code: 5 },
  { name: '余额转入', code: 6 },
];

/**
 * Defined outside the component, so the list receives the same function on every render. A missing
 * balance leaves the label with nothing after it, instead of showing "undefined".
 */
const renderTransaction = ({
  id,
  businessType,
  state,
  moneyTotal,
  createTime,
  afterBalanceTotal,
}: AccountTransaction) => (
  <TransactionRow
    title={businessType?.name}
    amount={formatSignedAmount(state?.code, moneyTotal)}
    isExpense={isExpense(state?.code)}
    time={createTime}
    balance={`余额：${afterBalanceTotal ?? ''}`}
    onClick={() => goTo('DirverTransactionDetails', { id, backRouteName: 'OliCardTransactionsRecordPro' })}
  />
);

/** The transactions on the driver's account for the platform's own stations, month by month. */
export function OliCardTransactionsRecordPro() {
  // The function itself is passed, not its result, so the hook can work out the current month
  // again later.
  const [month, setMonth] = useStateWithDailyDefault(getCurrentMonth);
  // Starts empty, which means that the driver hasn't picked a type yet.
  const [businessTypeList, setSelectedTypeCodes] = useState<TransactionType['code'][]>([]);
  return (
    <View style={{ flex: 1, backgroundColor: Colors.fill4 }}>
      <QVHeader title="交易记录" renderRight={() => <HelpButton articleCode={explanationArticleCode} />} />
      <TransactionFilter monthTime={month} onMonthChange={setMonth} types={types} search={setSelectedTypeCodes}>
        <QVListView
          {...lists.energy.pageTransactionByEntIdNew}
          params={{ businessTypeList, ...getMonthRange(month) }}
          renderRow={renderTransaction}
          emptyText="您暂时还没有交易记录噢~"
          emptyImg="empty01"
        />
      </TransactionFilter>
    </View>
  );
}
