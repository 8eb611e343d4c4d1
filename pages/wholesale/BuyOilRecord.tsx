import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { goTo, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, hasAmount, type ListHandle, QVHeader, toDateTimeRange } from '@/common';
import { iconAssets } from '@/images';

import { FilteredList } from './parts/FilteredList';
import { RecordCard } from './parts/RecordCard';
import { cancelOrder, pay } from './payment';
import { amountOf, oilLine, orderStates, type SaleOrder, sections, tons, unpaid, yuan } from './sales';

const filter = {
  created: sections.created,
  brand: sections.brand,
  state: { title: '订单状态', multiple: true, options: orderStates },
} as const;

const row = (order: SaleOrder) => {
  const { code, name } = order.state ?? {};
  const { salePrice, saleCount } = order;
  return (
    <RecordCard
      time={order.createTime}
      state={name ?? '--'}
      tone={orderStates.find(({ val }) => val === code)?.tone ?? 'success'}
      title={oilLine(order, tons(saleCount))}
      lines={[`油库：${order.depotName ?? '--'}`, `售价：${hasAmount(salePrice) ? `${yuan(salePrice)}/吨` : '--'}`]}
      amount={[
        '订单金额：',
        hasAmount(salePrice) && hasAmount(saleCount) ? yuan(amountOf(salePrice, saleCount)) : '--',
      ]}
      actions={[
        code === unpaid && { text: '取消订单', isPale: true, onClick: () => cancelOrder(order) },
        code === unpaid && { text: '去支付', onClick: () => pay(order) },
      ]}
      onClick={() => goTo('WholesaleBuyOilDetail', { item: order })}
    />
  );
};

/** Lists the company's orders for fuel by the ton, which can be paid, cancelled and tracked here. */
export function BuyOilRecord() {
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refrashTaskTiyouList', () => list.current?._init());

  return (
    <View style={styles.page}>
      <QVHeader title="购油记录" />
      <FilteredList
        ref={list}
        placeholder="请输入油库名称查询"
        sections={filter}
        {...lists.wholesale.pageSale}
        keyProps="orderId"
        fields={(name, { created, brand, state }) => ({
          brandIds: brand ?? '',
          ...toDateTimeRange(created),
          name,
          state: state.join(),
        })}
        renderRow={row}
      />
      <Button.Submit
        text="去提油"
        icon={iconAssets.iconDial}
        onClick={() => goTo('QvyhOilExtraction')}
        boxStyle={styles.takeOut}
        btnTextStyle={styles.takeOutText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  takeOut: {
    alignSelf: 'center',
    marginTop: px2dp(16),
    marginBottom: px2dp(40),
    width: px2dp(260),
    height: px2dp(88),
    borderRadius: px2dp(44),
  },
  takeOutText: { fontSize: px2dp(32) },
});
