/*
 * Lists the company's successful payments under a statistics header that covers the same
 * selection. One params object feeds both the list and the summary request, so a change in the
 * filter bar updates them together. The bar offers a period and a cost type, whose options are
 * loaded from the server.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { useStore } from '@/app/stores';
import { Colors, listCard, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import {
  LabelRows,
  QVHeader,
  QVListView,
  recordFrom,
  SearchFilterBar,
  Text,
  toDateTimeRange,
  useServerData,
} from '@/common';

import type { Transaction, TransactionSearch } from './apiTypes';
import { dayRanges } from './applyStates';
import { costColorOf } from './costs';
import { CostTypeStatistics } from './parts/CostTypeStatistics';

/**
 * The server sends plain names, so each one serves as both the label and the value of its option.
 * A successful reply without data gives an empty list, while a failed one gives undefined, which
 * keeps "there are none" distinct from "couldn't load".
 */
async function loadCostTypeOptions() {
  const reply = await api.logisticsInsuranceApi.getCostType();
  return reply.success ? (reply.data ?? []).map((name) => ({ name, val: name })) : undefined;
}
/**
 * Defined outside the component so that the same object is passed on each render. Its keys, days
 * and costType, are the names under which the bar's onChange reports the selected values.
 */
const filterSections = {
  days: { title: '时间段', ranges: dayRanges, addsOneDay: true, requiresBothDatesOrNone: true },
  costType: { title: '费用类型', options: loadCostTypeOptions, emptyText: '暂无费用类型' },
};

/** Lists the company's payments and what they were for. */
export const FactoringPaymentVoucher = observer(function FactoringPaymentVoucher() {
  // The company's enterpriseId is sent under the name customerId, with '' when the company has
  // none.
  const { enterpriseId: customerId = '' } = useStore().userStore.enterpriseInfo;
  // An empty object means no restriction. The three fields have the names that the request
  // expects, so they can be spread straight into params.
  const [filter, setFilter] = useState<Pick<TransactionSearch, 'startTime' | 'endTime' | 'costType'>>({});
  // The trade state is placed after the filter, so no filter value can replace it and the page
  // stays limited to successful payments.
  const params = { customerId, ...filter, tradeState: 'PROCESS_SUCCESS' };
  // A failed summary leaves the list usable. It is requested again when list data arrives or when
  // the user refreshes, while a summary that loaded isn't fetched again for each new page of rows.
  const summaryResult = useServerData(recordFrom(api.logisticsInsuranceApi.appPageTradeTransaction), params);

  // The amount is formatted only if it converts to a number other than zero. An amount of '1200'
  // goes through parseFormatNum, whereas 0, a missing amount or text that isn't a number leaves
  // just the currency sign. The empty placeholder is passed so that missing details stay blank.
  const renderPayment = (payment: Transaction) => (
    <View style={styles.card}>
      <View style={styles.row}>
        <View style={[styles.bar, { backgroundColor: costColorOf(payment.costType, Colors.primary4) }]} />
        <Text style={styles.type}>{payment.costType}</Text>
        <Text
          style={styles.amount}
        >{`￥${Number(payment.tradeAmount) ? parseFormatNum(payment.tradeAmount) : ''}`}</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.time}>{`下单时间：${payment.createTime ?? ''}`}</Text>
        <Text numberOfLines={1} style={styles.channel}>
          {payment.channelName}
        </Text>
      </View>
      <LabelRows
        placeholder=""
        style={styles.details}
        rowStyle={styles.labelRow}
        rows={[
          ['收款商户：', payment.businessMerchantName],
          ['订单编号：', payment.businessOrderNo],
          ['支付流水号：', payment.tradeTransactionNo],
        ]}
      />
    </View>
  );
  return (
    <View style={styles.page}>
      <QVHeader title="支付凭证" />
      <QVListView
        {...lists.factoring.appPageTradeTransaction}
        params={params}
        onRefresh={summaryResult.reload}
        onDataReached={() => void (summaryResult.failed && summaryResult.reload())}
        renderHeader={() => <CostTypeStatistics summary={summaryResult.data} />}
        renderPinnedBar={() => (
          <SearchFilterBar
            sections={filterSections}
            unconfirmedSelection="discard"
            onChange={(_, { days, costType }) => {
              // The bar reports the period as one value, but the request needs separate start and
              // end times.
              const { startTime, endTime } = toDateTimeRange(days);
              // Empty times become undefined, so an unset period counts as absent instead of being
              // an empty string. The whole filter is replaced, not merged, so a section that the
              // user has cleared doesn't keep its old value.
              setFilter({ startTime: startTime || undefined, endTime: endTime || undefined, costType });
            }}
            showsOnlyChips
          />
        )}
        renderRow={renderPayment}
        emptyText="暂无相关记录~"
        emptyImg="empty03"
      />
    </View>
  );
});

/**
 * The type and the time take up the free width in their rows, which moves the amount and the
 * channel to the right edge. The channel also has a maximum width, so a long name is cut off and
 * can't squeeze out the time.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  card: { ...listCard, gap: px2dp(14), padding: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  bar: { width: px2dp(8), height: px2dp(28), borderRadius: px2dp(4) },
  type: { flex: 1, fontSize: px2dp(30), fontWeight: 'bold' },
  amount: { fontSize: px2dp(34), fontWeight: 'bold' },
  time: { flex: 1, fontSize: px2dp(24), color: Colors.text3 },
  channel: { maxWidth: px2dp(200), fontSize: px2dp(24), color: Colors.text3 },
  details: { paddingHorizontal: px2dp(20), borderRadius: px2dp(12), backgroundColor: Colors.fill2 },
  labelRow: { paddingVertical: px2dp(8) },
});
