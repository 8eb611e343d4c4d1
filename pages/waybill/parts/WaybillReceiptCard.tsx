/*
 * Gathers the pictures of all receipts into one list, so that the viewer can page through them
 * across receipts.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { WaybillDetail } from '../apiTypes';

import { Card } from './Card';
import { Thumbnails } from './Thumbnails';

/** The pictures of all receipts of a waybill. */
export function WaybillReceiptCard({ title, details }: { title: string; details: WaybillDetail }) {
  // One `fileUrl` can hold several ids, so "a,b" and "c" join to "a,b,c". Empty entries are
  // dropped first, or they would leave stray commas.
  const files = (details.ticks ?? []).map(({ fileUrl }) => fileUrl).filter(Boolean);
  return (
    <Card title={title}>
      {files.length ? <Thumbnails fileUrl={files.join()} /> : <Text style={styles.emptyText}>暂无回单信息</Text>}
    </Card>
  );
}

const styles = StyleSheet.create({
  emptyText: { fontSize: px2dp(28), lineHeight: px2dp(120), color: Colors.text3, textAlign: 'center' },
});
