import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { FullReply } from '@/app/request';
import { Colors } from '@/app/theme';
import { Loaded, QVHeader, useServerData } from '@/common';

import { receiptsFrom, type ReviewDetail } from './review';

/** Asks for the receipts as they are now. */
export type Ask = () => Promise<FullReply<ReviewDetail>>;
type ReceiptsPageProps = {
  title: string;
  transportId: string;
  freightUnit?: string | number;
  children: (receipts: ReviewDetail, ask: Ask) => ReactNode;
};

/** A page about the receipts of one waybill; its content is drawn when they are there. */
export function ReceiptsPage({ title, transportId, freightUnit, children }: ReceiptsPageProps) {
  /** Without receipts there is a blank form, which must not go when it is renewed. */
  async function load(): Promise<FullReply<ReviewDetail>> {
    const reply = await api.dispatch.getCallBackOrder<ReviewDetail | null>({ transportId });
    if (!reply.success) return { ...reply, data: undefined };
    return { ...reply, data: receiptsFrom(reply.data, transportId, freightUnit) };
  }
  const answer = useServerData(load, transportId);
  return (
    <View style={styles.page}>
      <QVHeader title={title} />
      <Loaded answer={answer}>{(receipts) => children(receipts, load)}</Loaded>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
