/*
 * Shows a payment order with its amounts, parties and state, and offers the actions that
 * possibleActionsOf allows for it. A tap on the card opens the details screen with the whole order
 * as its parameter, while the buttons call back to the owner of the list. The card changes nothing
 * itself, so a new state appears once the caller passes an updated order.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type Amount, parseFormatNum } from '@/app/utils';
import { Button, LabelRows, Text, Touchable } from '@/common';

import { type PayOrder, payStateColors, possibleActionsOf } from '../payOrders';

type PayOrderCardProps = {
  order: PayOrder;
  onPay: () => Promise<unknown>;
  onCancel: () => unknown;
  onRevoke: () => unknown;
};

/**
 * The currency sign is added even if the amount is missing; what follows it is then up to
 * parseFormatNum.
 */
const formatMoney = (amount?: Amount) => `￥${parseFormatNum(amount)}`;

export function PayOrderCard({ order, onPay, onCancel, onRevoke }: PayOrderCardProps) {
  // canPay governs two buttons, cancelling the order and continuing to pay, whereas canRevoke
  // governs just the button that withdraws the request. If both are false, the button row is left
  // out, so the card's gap adds no empty space.
  const { canPay, canRevoke } = possibleActionsOf(order);
  // A state code without an entry in payStateColors falls back to the grey used for minor text.
  const color = payStateColors[order.payState?.code ?? ''] ?? Colors.text3;
  // Shared by the revoke and cancel buttons to give them an outline, which leaves the pay button
  // as the one in the standard look.
  const secondaryButtonProps = {
    boxStyle: [styles.button, styles.secondaryButton],
    btnTextStyle: styles.secondaryButtonText,
  };
  // Conditional rows turn into false when they do not apply. A holder type with code 2 adds a
  // second 投保人 row with the company's name below the one with holdRefName, and the payment method
  // needs a name to get its row.
  return (
    <Touchable onPress={() => goTo('FactoringRequestedPayDetails', { requestedPayData: order })} style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.time}>{`提交时间：${order.createTime ?? ''}`}</Text>
        <Text style={[styles.state, { color }]}>{order.payState?.name || '-'}</Text>
      </View>
      <LabelRows
        rowStyle={styles.labelRow}
        rows={[
          ['支付流水号:', order.payOrderNo],
          ['支付总额:', formatMoney(order.payTotalAmount)],
          ['保费总额:', formatMoney(order.totalPremium)],
          ['税费总额:', formatMoney(order.vesselTax)],
          ['投保人:', order.holdRefName],
          order.holderType?.code === 2 && ['投保人:', order.holderEnterpriseName],
          ['保险公司:', order.insuranceEnterpriseName],
          order.payWay?.name ? ['支付方式:', order.payWay.name] : false,
        ]}
      />
      {(canPay || canRevoke) && (
        <View style={styles.buttons}>
          {canRevoke && <Button.Submit text="撤销申请" onClick={onRevoke} {...secondaryButtonProps} />}
          {canPay && <Button.Submit text="取消订单" onClick={onCancel} {...secondaryButtonProps} />}
          {canPay && <Button.Submit text="继续支付" onClick={onPay} boxStyle={styles.button} />}
        </View>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { gap: px2dp(14), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  header: { flexDirection: 'row', justifyContent: 'space-between' },
  time: { fontSize: px2dp(26), color: Colors.text3 },
  state: { fontSize: px2dp(28), fontWeight: 'bold' },
  labelRow: { paddingVertical: px2dp(6) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(16) },
  button: { width: px2dp(170), height: px2dp(64), borderRadius: px2dp(32) },
  secondaryButton: { borderWidth: 1, borderColor: Colors.border2, backgroundColor: Colors.fill1 },
  secondaryButtonText: { color: Colors.text5 },
});
