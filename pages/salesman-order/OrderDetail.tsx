/*
 * Loads one transport order by its ID and shows it as a column of read-only cards. `OrderDetail`
 * owns the request and hands the order to `OrderSections` through `Loaded`, and small helpers turn
 * raw fields into label rows and texts. The same result also decides whether the edit button
 * appears, and a `refrashOrderList` event fetches the order again.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { type ScreenProps, useDeviceEvent } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import {
  areLossesIgnored,
  isOpenOrder,
  lossModeLabels,
  openOrderEditor,
  type TransportOrder,
} from '@/business/freight';
import {
  EditButton,
  type LabelRow,
  LabelRows,
  Loaded,
  QVHeader,
  SectionCard,
  Text,
  useServerData,
  useUnitLabelGetter,
} from '@/common';

import { orderStates } from './order';
import { CargoOwnerCard, formatGoods, LastEditFooter, PointsCard, VehicleRequirementsCard } from './parts/details';
import { StateTag } from './parts/StateTag';

/**
 * `Number` accepts both 1 and '1'. Zero, a missing value or text that is not a number gives no
 * type at all, and any other number counts as a company.
 */
const formatOwnerType = (type?: number | string) => (Number(type) ? (Number(type) === 1 ? '个人' : '企业') : undefined);
/**
 * Zero counts as not filled in: 0 or a missing value gives -, while 12 with the unit h gives 12h.
 */
const formatWithUnit = (value: Amount | undefined, unit: string) => (Number(value) ? `${value}${unit}` : '-');

/**
 * The axle row passes an empty unit just to get the same dash for zero.
 */
const RouteInfoCard = ({ details }: { details: TransportOrder }) => (
  <SectionCard title="路线信息">
    <LabelRows
      placeholder=""
      rows={[
        ['所属路线', details.roadName],
        ['标准时效', formatWithUnit(details.standardTime, 'h')],
        ['标准价格', formatWithUnit(details.operateCost, '元')],
        ['车辆轴数', formatWithUnit(details.axisNumber, '')],
        ['预估放空里程', formatWithUnit(details.expectedEmptyMileage, 'km')],
        ['预估装货里程', formatWithUnit(details.expectedLoadMileage, 'km')],
        ['预估成本', formatWithUnit(details.expectedCost, '元')],
      ]}
    />
  </SectionCard>
);

/**
 * Takes the label getter as an argument because it comes from a hook, which has to be called in a
 * component.
 */
function toFreightRows(order: TransportOrder, getUnitLabel: (code?: string | null) => string): LabelRow[] {
  // If losses are ignored, only the mode's label remains in the row. Otherwise the amount and its
  // unit follow the label.
  const deductible = areLossesIgnored(order) ? '' : `${order.deductibleNum ?? ''}${getUnitLabel(order.deductibleUnit)}`;
  const taxLabel = Number(order.isTax) === 1 ? '含税' : '不含税';
  // Code 2 makes the amount a percentage, so 5 reads 5%. With any other code, or none, it reads
  // 5元.
  const oilCardUnit = order.oilCardAmountType?.code === 2 ? '%' : '元';
  return [
    ['运费（货主）', `${order.freightConsignorPer ?? ''} 元/${getUnitLabel(order.freightUnit)}（${taxLabel}）`],
    ['应收油卡', `${order.oilCardMoney || 0}${oilCardUnit}`],
    ['提/送货费', `${order.goodsCostMoney || 0}元`],
    ['司机代结运费', Number(order.isDaijie) === 1 ? '是' : '否'],
    ['信息费', `${order.messageCost || 0}元`],
    ['损耗免赔', `${lossModeLabels[String(order.deductibleMode)] ?? ''}${deductible}`],
    [
      '损耗费',
      !areLossesIgnored(order) && order.lossesAmount
        ? `${order.lossesAmount} 元/${getUnitLabel(order.lossesUnit)}`
        : '',
    ],
    ['备注', order.remark],
  ];
}

function OrderSections({ order }: { order: TransportOrder }) {
  const getUnitLabel = useUnitLabelGetter();
  // An unknown status finds no entry, and the header then shows no tag.
  const state = orderStates[String(order.status)];
  // The two days are handled separately, so an order with only a start day shows -- for the end.
  const [startDay, endDay] = [order.orderStartTime, order.orderEndTime].map((day) => day?.slice(0, 11) || '--');
  // Both lists go to one card, loading points first. The added `type`, 1 for loading and 2 for
  // unloading, keeps them distinguishable after the merge.
  const points = [
    ...(order.loadAddress ?? []).map((point) => ({ ...point, type: 1 })),
    ...(order.unLoadAddress ?? []).map((point) => ({ ...point, type: 2 })),
  ];
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <View style={styles.numberRow}>
        <Text selectable style={styles.numberText}>{`订单编号：${order.orderNo ?? ''}`}</Text>
        {state ? <StateTag name={state.nameInDetails ?? state.name} variant={state.variant} /> : null}
      </View>
      <SectionCard title="基本信息">
        <LabelRows
          rows={[
            ['送货起止日期', `${startDay}至${endDay}`],
            ['发货量', `${order.weight ?? ''}${getUnitLabel(order.weightUnit)}`],
          ]}
        />
      </SectionCard>
      <SectionCard title="货物类型">
        <Text style={styles.text}>{formatGoods(order)}</Text>
      </SectionCard>
      <CargoOwnerCard name={order.custName} avatarId={order.avatarId} type={formatOwnerType(order.custType)} />
      <RouteInfoCard details={order} />
      <VehicleRequirementsCard {...order} />
      <PointsCard points={points} />
      <SectionCard title="运费信息">
        <LabelRows rows={toFreightRows(order, getUnitLabel)} />
      </SectionCard>
      <LastEditFooter {...order} />
    </ScrollView>
  );
}

/** The details of a transport order, as agreed with the customer. */
export function OrderDetail({ route }: ScreenProps<'OrderDetail'>) {
  const { orderId } = route.params.item;
  const result = useServerData(api.salesman.getContractOrderDetail, { orderId });
  const { data, reload } = result;
  useDeviceEvent('refrashOrderList', () => void reload());
  // No edit button is drawn until the data arrives, since only the loaded order can tell whether
  // it is still open.
  return (
    <View style={styles.page}>
      <QVHeader
        title="订单详情"
        renderRight={() => (data && isOpenOrder(data) ? <EditButton onClick={() => openOrderEditor(orderId)} /> : null)}
      />
      <Loaded result={result}>{(order) => <OrderSections order={order} />}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), padding: px2dp(24), paddingBottom: px2dp(48) },
  numberRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(16) },
  numberText: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
