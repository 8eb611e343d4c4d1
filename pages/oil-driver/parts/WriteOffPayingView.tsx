/*
 * Lays out an order whose payment is running, using the row builders from `../records`. It has no
 * state, timer or request of its own, so whatever renders it must replace it when the result is
 * known. For a card type other than 1 or 2, `toPayerRows` returns nothing and the first group
 * starts with the fuel.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { DetailHeader, LabelRows, QVHeader, Text } from '@/common';

import { type PetroChinaOrder, toFuelRows, toOrderRows, toPayerRows } from '../records';

/** Shown after the driver has confirmed, while the payment is in progress. The result then appears automatically. */
export const WriteOffPayingView = ({ order }: { order: PetroChinaOrder }) => (
  <View style={styles.page}>
    <QVHeader title="支付中" />
    <ScrollView contentContainerStyle={styles.content}>
      <DetailHeader icon="iconWaitingYellowLight" state="支付中" amount={`¥${order.amount ?? ''}`} />
      <Text style={styles.text}>预计在15秒内支付成功，请耐心等候</Text>
      <View style={styles.rows}>
        <LabelRows rows={[...toPayerRows(order), ...toFuelRows(order)]} />
      </View>
      <View style={styles.rows}>
        <LabelRows rows={toOrderRows(order)} />
      </View>
    </ScrollView>
  </View>
);

/**
 * Each `rows` group draws its own top line, which separates the order numbers from the payer and
 * fuel rows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  content: { padding: px2dp(40) },
  text: { marginBottom: px2dp(32), fontSize: px2dp(26), color: Colors.text3, textAlign: 'center' },
  rows: { paddingVertical: px2dp(16), borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: Colors.border1 },
});
