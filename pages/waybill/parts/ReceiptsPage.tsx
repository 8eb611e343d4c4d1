import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { FullReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { WaybillHeading, type WaybillLabel } from '@/business/waybill';
import { Loaded, QVHeader, useServerData } from '@/common';

import { receiptsFrom, type ReviewDetail } from './review';

/** Loads the latest receipts. */
export type ReceiptsLoader = () => Promise<FullReply<ReviewDetail>>;
type ReceiptsPageProps = {
  title: string;
  waybill?: WaybillLabel;
  transportId: string;
  freightUnit?: string | null;
  children: (receipts: ReviewDetail, loadReceipts: ReceiptsLoader) => ReactNode;
};

/**
 * Returns an empty form if there are no receipts yet. Without data, `Loaded` would show an error message instead of the
 * form.
 */
async function loadReceipts(transportId: string, freightUnit?: string | null): Promise<FullReply<ReviewDetail>> {
  const reply = await api.dispatch.getCallBackOrder({ transportId });
  if (!reply.success) return { ...reply, data: undefined };
  return { ...reply, data: receiptsFrom(reply.data, transportId, freightUnit) };
}

/** A page about the receipts of a waybill. Its content is rendered once they have loaded. */
export function ReceiptsPage({ title, waybill, transportId, freightUnit, children }: ReceiptsPageProps) {
  const result = useServerData(loadReceipts, transportId, freightUnit);
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <WaybillHeading {...waybill} />
      <Loaded result={result}>{(receipts) => children(receipts, () => loadReceipts(transportId, freightUnit))}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
