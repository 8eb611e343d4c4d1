/*
 * Renders one price letter as a read-only card: who uploaded it and when, a tag telling if it is
 * in force, the new price with its start date, and the name, remark and attached images. The card
 * keeps no state. Tapping an image hands the whole list of file ids and the tapped position to
 * `onView`, so the parent does the viewing.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import type { PriceLetter } from '@/business/contracts/apiTypes';
import { fileUrlOf, QVImage, QVTag, Text, toFileIds, useUnitLabelGetter } from '@/common';

/**
 * `index` is a position in `fileIds`, counted from 0: tapping the second of three images calls
 * `onView` with all three ids and 1.
 */
type ContractPriceRecordItemProps = { letter: PriceLetter; onView: (fileIds: string[], index: number) => void };

/**
 * Takes an equal share of the row through `flex: 1`, so the price and the date each fill half, on
 * either side of the divider.
 */
const LabeledValue = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.labeledValue}>
    <Text style={styles.smallText}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/** A price adjustment letter, which changes the freight price of a contract. */
export function ContractPriceRecordItem({ letter, onView }: ContractPriceRecordItemProps) {
  const getUnitLabel = useUnitLabelGetter();
  // This array feeds the thumbnails and `onView` alike, so the index of an image fits the list
  // that the viewer gets. The ids also serve as React keys and must differ within a letter.
  const fileIds = toFileIds(letter.originFileId);
  // Only code 1 counts as in force. A letter without a state gets the 无效 tag, like any other code.
  const isInForce = letter.adjustPriceState?.code === 1;
  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text
          style={[styles.smallText, styles.fill]}
        >{`${letter.createUserName ?? ''} ${letter.createTime ?? ''} 上传`}</Text>
        <QVTag name={isInForce ? '有效' : '无效'} type={isInForce ? 'success' : 'default'} />
      </View>
      <View style={styles.terms}>
        <LabeledValue
          label="调整后运输单价"
          value={`${letter.amountPer ?? ''}元/${getUnitLabel(letter.amountPerUnit)}`}
        />
        <View style={styles.divider} />
        <LabeledValue
          label="开始执行日期"
          value={letter.carryTime ? dayjs(letter.carryTime).format('YYYY-MM-DD') : '--'}
        />
      </View>
      <Text style={styles.name}>{letter.name}</Text>
      <View style={styles.footer}>
        <Text style={styles.text}>{`备注：${letter.remark || '--'}`}</Text>
        <View style={styles.files}>
          <Text style={styles.text}>{`附件：${fileIds.length ? '' : '--'}`}</Text>
          {fileIds.map((id, index) => (
            <QVImage
              key={id}
              source={{ uri: fileUrlOf(id, 120) }}
              onClick={() => onView(fileIds, index)}
              style={styles.file}
            />
          ))}
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24) },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  fill: { flex: 1 },
  smallText: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  terms: { flexDirection: 'row', alignItems: 'center', marginVertical: px2dp(20), paddingVertical: px2dp(12) },
  labeledValue: { flex: 1, alignItems: 'center', gap: px2dp(6) },
  value: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  divider: { width: StyleSheet.hairlineWidth, height: px2dp(64), backgroundColor: Colors.border2 },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  footer: {
    gap: px2dp(10),
    marginTop: px2dp(16),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill4,
  },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text4 },
  files: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  file: { width: px2dp(120), height: px2dp(120), borderRadius: px2dp(8) },
});
