/*
 * Lists the waybills of one bill and shows the total that arrives with the same reply. The list
 * makes the request for `id` and hands the reply to `onDataReached`, which stores the amount for
 * the header.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { ListSource } from '@/app/api/endpoint';
import { Colors, px2dp } from '@/app/theme';
import { QVListView, Text } from '@/common';
import { Picture } from '@/images';

import type { WaybillCost } from '../settlements';

import { sumTextStyle } from './sumTextStyle';

type BillWaybillsPageProps = ListSource<WaybillCost, { id: string }> & {
  id?: string;
  totalTitle: string;
  renderRow: (waybill: WaybillCost) => ReactNode;
};

/** The waybills that a bill covers, with their total at the top. */
export function BillWaybillsPage({ id, totalTitle, renderRow, ...source }: BillWaybillsPageProps) {
  // Undefined until a reply brings an amount, and again if a reply has no data. The header then
  // shows a single space, so that the line keeps its height and the list below doesn't move when
  // the amount appears.
  const [amount, setAmount] = useState<number | string>();
  // Without an ID there is no bill to ask for, so the list isn't mounted.
  if (!id) return null;
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <View>
          <Text style={styles.title}>{totalTitle}</Text>
          <Text style={styles.amount}>{amount ?? ' '}</Text>
        </View>
        <Picture name="iconFreight02Gray" size={px2dp(88)} />
      </View>
      <QVListView
        {...source}
        pageSize={5}
        params={{ id }}
        onDataReached={({ data }) => setAmount((data as { amount?: number | string } | null)?.amount)}
        renderRow={renderRow}
        emptyText="暂未搜索到相关信息"
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    backgroundColor: Colors.fill1,
  },
  title: { fontSize: px2dp(26), lineHeight: px2dp(38), color: Colors.text3 },
  amount: sumTextStyle,
});
