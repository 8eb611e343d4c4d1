import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';

import { providerState, type State } from '../states';

export type ProviderRow = {
  applyTransactionNo: string;
  quotationNo?: string;
  plateNumber?: string;
  auditState?: State | null;
  holderType?: { code?: number } | null;
  holderName?: string;
  holderEnterpriseName?: string;
  insuranceType?: { name?: string } | null;
  createTime?: string;
};

type QuotationRowProps = {
  row: ProviderRow;
  isTaking: boolean;
  isRecord: boolean;
  onClick: (row: ProviderRow) => unknown;
};

/** One application in a provider's list. */
export function QuotationRow({ row, isTaking, isRecord, onClick }: QuotationRowProps) {
  const { text, ink } = providerState(row.auditState, isTaking, isRecord);
  const holder = Number(row.holderType?.code) === 1 ? row.holderName : row.holderEnterpriseName;
  return (
    <Touchable accessibilityRole="button" onPress={() => onClick(row)} style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.time}>{`申请时间：${row.createTime ?? ''}`}</Text>
        <Text style={[styles.state, { color: ink }]}>{text}</Text>
      </View>
      <View style={styles.block}>
        <Text style={row.plateNumber ? styles.plate : styles.noPlate}>{row.plateNumber || '新车无车牌'}</Text>
        <Text numberOfLines={1} style={styles.fact}>{`投保人：${holder ?? ''}`}</Text>
        <Text numberOfLines={1} style={styles.fact}>{`险种类型：${row.insuranceType?.name ?? ''}`}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(24),
    marginHorizontal: px2dp(24),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16) },
  time: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  state: { fontSize: px2dp(28), lineHeight: px2dp(38), fontWeight: 'bold' },
  block: {
    gap: px2dp(8),
    marginTop: px2dp(20),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill3,
  },
  plate: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  noPlate: { fontSize: px2dp(32), lineHeight: px2dp(44), color: Colors.text3 },
  fact: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text4 },
});
