import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { Colors } from '@/app/theme';
import { ApiStateView, QVHeader, QVSafeAreaView, useServerData } from '@/common';

import { receiptsFrom, type ReviewDetail } from './review';

type ReceiptsPageProps = {
  title: string;
  transportId: string;
  freightUnit?: string | number;
  children: (receipts: ReviewDetail) => ReactNode;
};

/** A page about the receipts of one waybill; its content is drawn when they are there. */
export function ReceiptsPage({ title, transportId, freightUnit, children }: ReceiptsPageProps) {
  const { data, loading, failed, run } = useServerData(
    () => api.dispatch.getCallBackOrder<ReviewDetail | null>({ transportId }),
    transportId,
  );
  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title={title} />
      <ApiStateView apiState={loading ? 'loading' : failed ? 'failure' : 'success'} failure={{ onPress: run }}>
        {loading || failed ? null : children(receiptsFrom(data, transportId, freightUnit))}
      </ApiStateView>
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: Colors.fill4 } });
