/*
 * Shows an unpaid application as a card that can be ticked for payment or tapped to see its
 * details. The tap hands the whole application to the details screen as applyItem. Whether the
 * card is ticked is decided by the caller: the checkbox reports through onToggle and changes its
 * look when isSelected comes back different.
 */
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { Check, LabelRows, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { UnpaidApplication } from '../payOrders';

/**
 * onToggle carries no arguments, so the caller has to bind it to the right application for each
 * card and work out the new selection itself.
 */
type UnpaidApplicationCardProps = { application: UnpaidApplication; isSelected: boolean; onToggle: () => unknown };

/** An unpaid application, with a checkbox to include it in a payment order. */
export const UnpaidApplicationCard = ({ application, isSelected, onToggle }: UnpaidApplicationCardProps) => (
  <Touchable onPress={() => goTo('FactoringSeeApply', { applyItem: application })} style={styles.card}>
    <View style={styles.row}>
      <Check checked={isSelected} onCheck={onToggle} />
      <Text style={styles.time}>{application.createTime}</Text>
      <Text style={styles.amount}>{`￥${parseFormatNum(application.totalAmount)}`}</Text>
    </View>
    <View style={styles.row}>
      <Text style={styles.plate}>{application.plateNumber || '新车无车牌'}</Text>
      <Picture name="iconRightGray02" />
    </View>
    <LabelRows
      rowStyle={styles.labelRow}
      rows={[
        ['申请编号:', application.applyNo],
        ['投保人:', application.holdRefName],
        ['保险公司:', application.insuranceEnterpriseName],
      ]}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  card: { gap: px2dp(14), padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  time: { flex: 1, fontSize: px2dp(26), color: Colors.text3 },
  amount: { fontSize: px2dp(36), fontWeight: 'bold' },
  plate: { flex: 1, fontSize: px2dp(32), fontWeight: 'bold' },
  labelRow: { paddingVertical: px2dp(6) },
});
