/*
 * Draws the cards of the unpaid and the paid order lists on one common layout. `OrderCard` shows
 * the title, amount, plate and label rows, while the two exported cards choose the texts and the
 * actions. The unpaid card also derives from the order's status whether its actions are locked.
 * Requests and navigation are left to the callbacks.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import { isAwaitingDecision, type RepairOrder } from '../orders';

type OrderCardProps = {
  title?: string;
  order: RepairOrder;
  /**
   * Pairs of label and value. The label is also the React key of its row, so it must be unique
   * within a card.
   */
  details: readonly (readonly [string, string])[];
  /**
   * Without it, the body of the card doesn't react to presses.
   */
  onClick?: () => unknown;
  /**
   * Rendered below the pressable body, not inside it, so pressing a button here doesn't also
   * trigger the card's `onClick`.
   */
  children?: ReactNode;
};

/**
 * A missing amount leaves just the currency sign, while a missing or empty plate shows as "--".
 */
const OrderCard = ({ title, order: { amount, carNo }, details, onClick, children }: OrderCardProps) => (
  <View style={styles.card}>
    <Touchable accessibilityRole="button" disabled={!onClick} onPress={onClick} style={styles.body}>
      <View style={styles.row}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text style={styles.text}>检修车辆</Text>
      </View>
      <View style={styles.row}>
        <Text style={styles.amount}>{`¥${amount ?? ''}`}</Text>
        <Text style={styles.plate}>{carNo || '--'}</Text>
      </View>
      {details.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <Text style={styles.text}>{label}</Text>
          <Text numberOfLines={1} style={[styles.text, styles.value]}>
            {value}
          </Text>
        </View>
      ))}
    </Touchable>
    {children}
  </View>
);

/**
 * `color` tints both the icon and the text, so the two match.
 */
type CardButtonProps = { icon?: PictureName; text: string; color: string; disabled: boolean; onClick: () => unknown };

/**
 * A disabled button keeps its color and is dimmed by opacity, so it needs no second set of colors.
 */
const CardButton = ({ icon, text, color, disabled, onClick }: CardButtonProps) => (
  <Touchable
    accessibilityRole="button"
    disabled={disabled}
    onPress={onClick}
    style={[styles.button, disabled && styles.disabled]}
  >
    {icon ? <Picture name={icon} color={color} size={px2dp(32)} /> : null}
    <Text style={[styles.buttonText, { color }]}>{text}</Text>
  </Touchable>
);

type UnpaidOrderCardProps = {
  order: RepairOrder;
  /**
   * Runs when the body of the card is pressed, as there is no separate edit button.
   */
  onEdit: () => unknown;
  onCancel: () => unknown;
  onScan: () => unknown;
};

/** An order that still has to be paid for. Nobody can change it while the driver decides. */
export function UnpaidOrderCard({ order, onEdit, onCancel, onScan }: UnpaidOrderCardProps) {
  // One flag locks editing, cancelling and scanning together. Status code 2 sets it, while code 1
  // or a missing status leaves all three available.
  const disabled = isAwaitingDecision(order);
  // The locked card passes no `onClick`, which disables its body, and shows a line that explains
  // the wait. The buttons stay in place, so only that line changes the card's height.
  return (
    <OrderCard
      title={order.purposeName}
      order={order}
      details={[
        ['创建人', order.createUserName ?? ''],
        ['创建时间', order.createTime ?? ''],
      ]}
      onClick={disabled ? undefined : onEdit}
    >
      {disabled ? <Text style={styles.state}>已扫码，等待司机确认付款</Text> : null}
      <View style={styles.buttons}>
        <CardButton text="取消订单" color={Colors.danger4} disabled={disabled} onClick={onCancel} />
        <View style={styles.divider} />
        <CardButton
          icon="iconScanCodeBlack"
          text="去核销"
          color={Colors.primary4}
          disabled={disabled}
          onClick={onScan}
        />
      </View>
    </OrderCard>
  );
}

/** An order that a driver has paid for. */
export const PaidOrderCard = ({ order, onClick }: { order: RepairOrder; onClick: () => unknown }) => (
  <OrderCard
    title="核销金额"
    order={order}
    details={[
      ['维修卡使用人', `${order.userName ?? ''} ${order.mobile ?? ''}`],
      ['核销人', order.createUserName ?? ''],
      ['核销时间', order.verificationTime ?? ''],
    ]}
    onClick={onClick}
  />
);

/**
 * `flex: 1` lets the title and the values shrink and be cut to one line instead of pushing their
 * neighbors out of the row.
 */
const styles = StyleSheet.create({
  card: { margin: px2dp(24), marginTop: 0, borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  body: { padding: px2dp(28), gap: px2dp(8) },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: px2dp(20) },
  title: { flex: 1, fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  text: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  value: { flex: 1, color: Colors.text4, textAlign: 'right' },
  amount: { fontSize: px2dp(44), lineHeight: px2dp(60), fontWeight: 'bold', color: Colors.text6 },
  plate: { fontSize: px2dp(30), fontWeight: '500', color: Colors.text6 },
  state: { paddingHorizontal: px2dp(28), paddingBottom: px2dp(20), fontSize: px2dp(26), color: Colors.warning4 },
  buttons: {
    flexDirection: 'row',
    alignItems: 'center',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  button: {
    flex: 1,
    height: px2dp(92),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(8),
  },
  buttonText: { fontSize: px2dp(30) },
  disabled: { opacity: 0.4 },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(36), backgroundColor: Colors.border2 },
});
