/*
 * Provides the cards of the order details page for freight, basic data, vehicle demand and
 * customer. Each card turns fields of the order into label rows, tags and prices and fills in a
 * dash or a default where a value is missing. Cards with further details do not open them
 * themselves: they report the name of a sheet through onOpen, and the parent shows it.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { formatLossTerms } from '@/business/freight';
import { joinNames, type LabelRow, LabelRows, QVTag, SectionCard, Text, Touchable, useUnitLabelGetter } from '@/common';
import { Picture } from '@/images';

import type { Order } from '../orders';

/** The sheets that open from the cards and show further details. */
export type OrderSheetName = 'contractVisible' | 'ownerVisible' | 'kehuVisible';
type CardProps = { order: Order };
type CardWithSheetProps = CardProps & { onOpen: (sheet: OrderSheetName) => void };

/**
 * Returns an element even for an empty text, so the placeholder of LabelRows cannot stand in for
 * it and the '--' is set here. The line stays tappable in that case and still opens its sheet.
 */
const renderLink = (text: string | undefined, onPress: () => void) => (
  <Touchable accessibilityRole="button" onPress={onPress} style={[styles.row, styles.fullWidth]}>
    <Text numberOfLines={1} style={styles.linkText}>
      {text || '--'}
    </Text>
    <Picture name="iconRightGray02" size={px2dp(24)} />
  </Touchable>
);

/** The customer's price, the driver's price and the other terms. */
export function OrderFreightCard({ order }: CardProps) {
  const getUnitLabel = useUnitLabelGetter();
  // Turning the price into a string first keeps a price of 0 visible as '0', whereas 0 || '--'
  // would give the dashes. Null, undefined and an empty string do give '--'. Both prices share the
  // order's freight unit and tax flag, and any flag other than 1 is shown as not including tax.
  const renderPrice = (title: string, price: Order['freightDriverPer']) => (
    <View style={styles.priceBox}>
      <Text style={styles.smallText}>{title}</Text>
      <Text style={styles.price}>
        {String(price ?? '') || '--'}
        {order.freightUnit ? <Text style={styles.smallText}>{` 元/${getUnitLabel(order.freightUnit)}`}</Text> : null}
      </Text>
      <QVTag name={order.isTax === 1 ? '含税' : '不含税'} type={order.isTax === 1 ? 'blue' : 'default'} />
    </View>
  );
  // Code 2 means that the fuel card amount is a percentage. Any other code, or none, is shown in
  // yuan: an amount of 5 reads '5%' with code 2 and '5元' otherwise.
  const fuelCardUnit = order.oilCardAmountType?.code === 2 ? '%' : '元';
  // Missing amounts for fuel card and delivery count as 0. The information fee goes through
  // Number, so 0, '0', an empty string and a missing value all show as '无'.
  const rows: LabelRow[] = [
    ['司机代结运费', order.isDaijie === 1 ? '是' : '否'],
    ['应收油卡', `${order.oilCardMoney ?? 0}${fuelCardUnit}`],
    ['提送货费', `${order.goodsCostMoney ?? 0}元`],
    ['信息费', Number(order.messageCost) ? `${order.messageCost}元` : '无'],
    ['损耗免赔方式', formatLossTerms(order, getUnitLabel)],
  ];
  return (
    <SectionCard title="运费信息">
      <View style={styles.prices}>
        {renderPrice('货主运费(收入)', order.freightConsignorPer)}
        {renderPrice('司机运费(支出)', order.freightDriverPer)}
      </View>
      <LabelRows rows={rows} />
    </SectionCard>
  );
}

/**
 * The check is needed because dayjs(undefined) is the current time, and a missing date would be
 * shown as today.
 */
const formatDay = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD') : '--');

/**
 * The contract and owner rows are links that name different sheets; the remaining rows are plain
 * text. If just one end of the delivery period is known, the other shows as '--'.
 */
export function OrderBasicCard({ order, onOpen }: CardWithSheetProps) {
  const getUnitLabel = useUnitLabelGetter();
  return (
    <SectionCard title="基本信息">
      <LabelRows
        placeholder="--"
        rows={[
          ['订单编号', order.orderNo],
          ['发货周期', `${formatDay(order.orderStartTime)} 至 ${formatDay(order.orderEndTime)}`],
          ['发货量', `${order.weight ?? '--'}${getUnitLabel(order.weightUnit)}`],
          ['关联合同', renderLink(order.contractNo, () => onOpen('contractVisible'))],
          ['货主信息', renderLink(order.custName, () => onOpen('ownerVisible'))],
        ]}
      />
    </SectionCard>
  );
}

/**
 * Only mode 1 gets the tag for orders without drop-and-hook. Every other value, a missing one
 * included, is shown as drop-and-hook.
 */
export const CarDemandCard = ({ order }: CardProps) => (
  <SectionCard title="用车需求" right={<QVTag name={order.orderMode === 1 ? '非甩挂模式' : '甩挂模式'} type="blue" />}>
    <LabelRows
      placeholder="--"
      rows={[
        ['车型', joinNames(order.vehicleType)],
        ['车长', joinNames(order.vehicleLength)],
      ]}
    />
  </SectionCard>
);

const avatars = { 1: 'iconUserGray', 2: 'iconTruckGray' } as const;

export function OrderCustCard({ order, onOpen }: CardWithSheetProps) {
  // Number accepts the type as a number or as a numeric string. The first cast only lets the
  // lookup compile; other values find no entry, and the cast to include undefined keeps the
  // compiler aware of that, so the picture is left out for them.
  const avatar = avatars[Number(order.consignorType) as 1 | 2] as (typeof avatars)[1 | 2] | undefined;
  return (
    <SectionCard title="客户信息">
      <View style={styles.customer}>
        {avatar ? <Picture name={avatar} size={px2dp(96)} /> : null}
        <View style={styles.customerInfo}>
          <View style={styles.row}>
            <Text numberOfLines={1} style={styles.customerName}>
              {order.custName || '--'}
            </Text>
            <QVTag name={order.custType === 1 ? '个人' : '企业'} type="blue" />
          </View>
          <Touchable accessibilityRole="button" onPress={() => onOpen('kehuVisible')} style={styles.followers}>
            <Text style={styles.followersText}>查看运输跟进人</Text>
            <Picture name="iconRightBlue" size={px2dp(24)} />
          </Touchable>
        </View>
      </View>
    </SectionCard>
  );
}

/**
 * The normal weight in smallText matters where it is nested in a price: a nested Text inherits the
 * bold weight of its parent, and the unit would be bold too. The flexShrink on row and
 * customerName lets a long name be cut off instead of pushing the tag out.
 */
const styles = StyleSheet.create({
  customerName: { flexShrink: 1, fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(26), fontWeight: 'normal', lineHeight: px2dp(36), color: Colors.text3 },
  prices: { flexDirection: 'row', gap: px2dp(16), marginBottom: px2dp(12) },
  priceBox: {
    flex: 1,
    alignItems: 'flex-start',
    gap: px2dp(8),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  price: { fontSize: px2dp(44), lineHeight: px2dp(56), fontWeight: 'bold', color: Colors.text6 },
  row: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  // Make the whole line tappable.
  fullWidth: { flex: 1, justifyContent: 'flex-end' },
  linkText: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  customer: { flexDirection: 'row', alignItems: 'center', gap: px2dp(20) },
  customerInfo: { flex: 1, gap: px2dp(12) },
  followers: { flexDirection: 'row', alignItems: 'center' },
  followersText: { fontSize: px2dp(26), color: Colors.primary4 },
});
