import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors } from '@/app/theme';
import { ApiStateView, QVHeader, useServerData } from '@/common';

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
    <View style={styles.page}>
      <QVHeader title={title} />
      <ApiStateView apiState={loading ? 'loading' : failed ? 'failure' : 'success'} failure={{ onPress: run }}>
        {loading || failed ? null : children(receiptsFrom(data, transportId, freightUnit))}
      </ApiStateView>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
