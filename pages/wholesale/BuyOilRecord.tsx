/*
 * Shows fuel orders as a filterable, searchable list of cards. FilteredList gets its paging setup
 * from lists.wholesale.pageSale, toRequestFields turns the search text and the chosen filters into
 * request fields, and renderOrder turns an order into a RecordCard. Cancelling and paying are
 * handed to the payment module, while a press on the card opens the detail page with the whole
 * order as parameter.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, hasAmount, type ListHandle, QVHeader, toDateTimeRange } from '@/common';
import { iconAssets } from '@/images';

import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { confirmFuelOrderCancellation, openPayment } from './payment';
import {
  calculateAmount,
  formatOilTitle,
  formatTons,
  formatYuanWithCommas,
  orderStateOptions,
  type SaleOrder,
  sharedFilterSections,
  unpaidCode,
} from './sales';

/**
 * The keys are the names that toRequestFields destructures, so rename them in both places. State
 * allows several choices, which are joined with commas: [1, 2] is sent as "1,2".
 */
const filterSections = {
  creationDates: sharedFilterSections.creationDates,
  brand: sharedFilterSections.brand,
  state: { title: '订单状态', multiple: true, options: orderStateOptions },
} as const;

/**
 * Missing values show as '--'. The order amount needs both the price and the quantity, so an order
 * with a price but no quantity shows its price per ton and '--' as amount. The two actions become
 * false unless the order is unpaid.
 */
const renderOrder = (order: SaleOrder) => {
  // The empty object keeps the destructuring from throwing when an order has no state. A code that
  // matches no option gets the 'success' variant.
  const { code, name } = order.state ?? {};
  const { salePrice, saleCount } = order;
  return (
    <RecordCard
      time={order.createTime}
      state={name ?? '--'}
      variant={orderStateOptions.find(({ val }) => val === code)?.variant ?? 'success'}
      title={formatOilTitle(order, formatTons(saleCount))}
      lines={[
        `油库：${order.depotName ?? '--'}`,
        `售价：${hasAmount(salePrice) ? `${formatYuanWithCommas(salePrice)}/吨` : '--'}`,
      ]}
      amount={[
        '订单金额：',
        hasAmount(salePrice) && hasAmount(saleCount)
          ? formatYuanWithCommas(calculateAmount(salePrice, saleCount))
          : '--',
      ]}
      actions={[
        code === unpaidCode && {
          text: '取消订单',
          isSecondary: true,
          onClick: () => confirmFuelOrderCancellation(order),
        },
        code === unpaidCode && { text: '去支付', onClick: () => openPayment(order) },
      ]}
      onClick={() => goTo('WholesaleBuyOilDetail', { item: order })}
    />
  );
};

/** Lists the company's orders for fuel by the ton, which can be paid, cancelled and tracked here. */
export function BuyOilRecord() {
  const listRef = useRef<ListHandle>(null);
  // The event name must match the sender's spelling exactly. The optional call covers an event
  // that arrives while no list is mounted.
  useDeviceEvent('refrashTaskTiyouList', () => listRef.current?._init());

  return (
    <View style={styles.page}>
      <QVHeader title="购油记录" />
      <FilteredList
        ref={listRef}
        placeholder="请输入油库名称查询"
        sections={filterSections}
        {...lists.wholesale.pageSale}
        keyProps="orderId"
        toRequestFields={(name, { creationDates, brand, state }) => ({
          brandIds: brand ?? '',
          ...toDateTimeRange(creationDates),
          name,
          state: state.join(),
        })}
        renderRow={renderOrder}
      />
      <Button.Submit
        text="去提油"
        icon={iconAssets.iconDial}
        onClick={() => goTo('QvyhOilExtraction')}
        boxStyle={styles.button}
        btnTextStyle={styles.buttonText}
      />
    </View>
  );
}

/**
 * The radius of 44 is half the height of 88, which gives the button fully round ends; change the
 * two together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  button: {
    alignSelf: 'center',
    marginTop: px2dp(16),
    marginBottom: px2dp(40),
    width: px2dp(260),
    height: px2dp(88),
    borderRadius: px2dp(44),
  },
  buttonText: { fontSize: px2dp(32) },
});
