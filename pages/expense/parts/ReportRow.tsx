/*
 * Draws a pressable card for a cost record: a coloured disc with the review state, the vehicle and
 * cost details in the middle, and the amount at the right. A flag from the parent chooses between
 * two layouts, and the same flag chooses the detail page that a press opens. The component keeps
 * no state, so what it shows depends on these two props.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, listCard, px2dp } from '@/app/theme';
import { QVTag, Text, Touchable } from '@/common';

import { type CostRecord, reviewStateOf } from '../costs';

type ReportRowProps = { record: CostRecord; isFuelOrUrea: boolean };

/** Shows a reported cost in the driver's list. */
export function ReportRow({ record, isFuelOrUrea }: ReportRowProps) {
  const { carNo, typeName, costTime, money, oilCount, applyState, isReimburse } = record;
  // The flag decides, not the record's own type, so the caller must pass the one that fits the
  // record. The route name also travels as `routerFrom`. `isResubmission` accepts both names, so a
  // report form that receives this value starts with the earlier report.
  const detailRoute = isFuelOrUrea ? 'DriverAddOilReportDetail' : 'DriverExpenseReportDetail';
  // Absent values leave no "undefined" on screen: without `money` the amount is a bare ¥, and a
  // fuel record without `costTime` shows a dash.
  return (
    <Touchable
      accessibilityRole="button"
      onPress={() => goTo(detailRoute, { detail: record, routerFrom: detailRoute })}
      style={styles.row}
    >
      <View style={[styles.state, { backgroundColor: reviewStateOf(record).color }]}>
        <Text style={styles.stateName}>{applyState?.name}</Text>
      </View>
      <View style={styles.middle}>
        <Text style={styles.plate}>{carNo}</Text>
        {isFuelOrUrea ? (
          <Text style={styles.smallText}>{costTime ? dayjs(costTime).format('YYYY-MM-DD HH:mm') : '-'}</Text>
        ) : (
          <>
            <Text numberOfLines={1} style={styles.smallText}>{`费用项：${typeName ?? ''}`}</Text>
            <Text style={styles.smallText}>{`费用产生日期：${costTime ?? ''}`}</Text>
          </>
        )}
      </View>
      <View style={styles.right}>
        <View style={styles.amount}>
          {isReimburse?.code === 1 ? <QVTag name="已报销" type="success" /> : null}
          <Text style={styles.money}>{`¥${money ?? ''}`}</Text>
        </View>
        {isFuelOrUrea ? <Text style={styles.smallText}>{`${oilCount ?? ''}升`}</Text> : null}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(24) },
  state: {
    width: px2dp(88),
    height: px2dp(88),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(44),
  },
  stateName: { fontSize: px2dp(22), color: Colors.text1 },
  middle: { flex: 1, gap: px2dp(8) },
  plate: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text4 },
  right: { alignItems: 'flex-end', gap: px2dp(8) },
  amount: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  money: { fontSize: px2dp(32), fontWeight: 'bold', fontVariant: ['tabular-nums'], color: Colors.text6 },
});
