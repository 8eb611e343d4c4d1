/*
 * Renders one report as a pressable card with the plate, the result and the checked item. The last
 * line depends on who reads it: the driver's list gives just the time, while the company's list
 * also names the person who submitted the report.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type CheckRecord, type ReporterRole, resultTagTypeOf } from '../checks';

type ConditionRecordItemProps = { record: CheckRecord; fromType: ReporterRole; onClick: () => unknown };

/** Shows the report of a vehicle check in a list. */
export function ConditionRecordItem({ record, fromType, onClick }: ConditionRecordItemProps) {
  // The defaults keep the text "undefined" out of the card, but they apply only to absent fields,
  // not to null.
  const { carNo, reportResult, configName, createTime = '', createUserName = '' } = record;
  // For the company, the name "A" and the time "2026-01-31 08:00:00" become "A (2026-01-31
  // 08:00:00)".
  const [label, value] =
    fromType === 'driver' ? ['创建时间：', createTime] : ['提交人：', `${createUserName} (${createTime})`];
  return (
    <Touchable accessibilityRole="button" onPress={onClick} style={styles.card}>
      <View style={styles.header}>
        <Text style={styles.plate}>{carNo}</Text>
        <QVTag name={reportResult?.name} type={resultTagTypeOf(record)} size="small" />
        <View style={styles.spacer} />
        <Picture name="iconRightGray" size={px2dp(28)} />
      </View>
      <Text numberOfLines={1} style={styles.value}>
        <Text style={styles.label}>上报项目：</Text>
        {configName}
      </Text>
      <Text style={styles.value}>
        <Text style={styles.label}>{label}</Text>
        {value}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, gap: px2dp(12), padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  spacer: { flex: 1 },
  plate: { fontSize: px2dp(34), fontWeight: 'bold', color: Colors.text6 },
  value: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text5 },
  label: { color: Colors.text3 },
});
