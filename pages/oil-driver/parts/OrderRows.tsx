/*
 * Renders the list rows for the two kinds of fuel card orders. Both rows translate their order
 * into the props of a shared `OrderCard` and add their own amount as its children. The states,
 * their colours and the rules for paying and cancelling come from `../orders`. The rows keep no
 * state, so a change becomes visible only when the parent passes a new order.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Button, DashLine, Text, Touchable } from '@/common';

import {
  type AllocationOrder,
  allocationStates,
  confirmCancel,
  isPaid,
  isPayableInApp,
  isUnpaid,
  openPayment,
  type TopUpOrder,
  topUpStates,
} from '../orders';

type OrderCardProps = {
  title?: string;
  lines: string[];
  state?: string;
  color?: string;
  onClick: () => unknown;
  children?: ReactNode;
};

/**
 * Each line of text is also its React key, so the lines of one card must differ from each other.
 */
const OrderCard = ({ title, lines, state, color, onClick, children }: OrderCardProps) => (
  <Touchable onPress={onClick} style={styles.card}>
    <View style={styles.row}>
      <Text numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Text style={[styles.text, { color }]}>{state}</Text>
    </View>
    {lines.map((line) => (
      <Text key={line} style={styles.text}>
        {line}
      </Text>
    ))}
    {children}
  </Touchable>
);

/**
 * The state's text comes from the order itself, but its colour from `allocationStates`. A missing
 * value becomes 0, which has no entry there, so no colour is set. Lines without a value are
 * filtered out rather than shown as a bare label.
 */
export const AllocationRow = ({ order, onClick }: { order: AllocationOrder; onClick: () => unknown }) => (
  <OrderCard
    title={order.legalName}
    lines={[order.allianceName && `商户：${order.allianceName}`, order.carNo && `车牌号：${order.carNo}`].filter(
      (line): line is string => Boolean(line),
    )}
    state={order.status?.name}
    color={allocationStates[order.status?.value ?? 0]?.color}
    onClick={onClick}
  >
    <Text style={styles.amount}>{`拨油金额：¥${order.oilPumpAmount ?? ''}`}</Text>
  </OrderCard>
);

/**
 * `onCancelled` runs only after the user has confirmed and the platform has closed the order; it
 * is the parent's chance to reload.
 */
type TopUpRowProps = { order: TopUpOrder; onClick: () => unknown; onCancelled: () => unknown };

/**
 * Only an unpaid order gets buttons. Cancelling is offered for each of them, paying only if
 * `isPayableInApp` agrees: with `payChannel` 6, the cancel button stands alone. The lower left
 * text is the points deduction for an unpaid order, otherwise the order time: `slice(5, 16)` cuts
 * "2024-03-05 14:30:00" to "03-05 14:30".
 */
export function TopUpRow({ order, onClick, onCancelled }: TopUpRowProps) {
  // The default must not be 0, since that is the code for unpaid. -1 has no entry in
  // `topUpStates`, so the state stays blank.
  const { status = -1, integral, orderTime } = order;
  const state = topUpStates[status];
  // Covers the money part only. With `amount` 80 and `integral` 20 the row shows 80, while
  // `openPayment` hands over "100.00" as the full sum.
  const amount = `${isPaid(order) ? '实付金额' : '应付金额'} ¥${_.calculatJD(order.amount)}`;
  return (
    <OrderCard
      title={order.productName}
      lines={[`卡号：${order.oilAccountNo ?? ''}`]}
      state={state?.text}
      color={state?.color}
      onClick={onClick}
    >
      <View style={[styles.row, isUnpaid(order) && styles.alignRight]}>
        <Text style={styles.text}>
          {isUnpaid(order)
            ? Number(integral) > 0
              ? `金豆抵扣:¥${_.calculatJD(integral)}`
              : ''
            : orderTime?.slice(5, 16)}
        </Text>
        <Text style={styles.amount}>{amount}</Text>
      </View>
      {isUnpaid(order) && (
        <>
          <DashLine />
          <View style={styles.buttons}>
            <Button.Submit
              text="取消"
              onClick={() => confirmCancel(order, onCancelled)}
              boxStyle={[styles.button, styles.outlined]}
              btnTextStyle={styles.outlinedText}
            />
            {isPayableInApp(order) && (
              <Button.Submit text="去支付" onClick={() => openPayment(order)} boxStyle={styles.button} />
            )}
          </View>
        </>
      )}
    </OrderCard>
  );
}

const styles = StyleSheet.create({
  card: {
    margin: px2dp(24),
    marginBottom: 0,
    padding: px2dp(28),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(20) },
  alignRight: { justifyContent: 'flex-end' },
  title: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text4 },
  amount: { fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text6, textAlign: 'right' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(20), marginTop: px2dp(20) },
  button: { width: px2dp(160), height: px2dp(64), borderRadius: px2dp(32) },
  outlined: { backgroundColor: Colors.fill1, borderWidth: 1, borderColor: Colors.border2 },
  outlinedText: { color: Colors.text4 },
});
