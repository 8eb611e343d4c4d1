import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loading, PictureMessage, QVHeader, QVSafeAreaView, useServerData } from '@/common';

import { DriverWaybillFreightBlock } from './parts/DriverWaybillFreightBlock';
import { DriverWaybillInfoBlock } from './parts/DriverWaybillInfoBlock';
import { DriverWaybillRouteBlock } from './parts/DriverWaybillRouteBlock';
import type { DriverWaybillDetails } from './parts/waybillDetails';

/** One waybill as its driver sees it: what it carries, where it goes, what it pays. */
export function DriverOrderDetail({ route }: ScreenProps<'DriverOrderDetail'>) {
  const { transportId } = route.params;
  const waybill = useServerData(
    () => api.supply.getTransportDetaill<DriverWaybillDetails>({ transportId }),
    transportId,
  );

  function content() {
    if (waybill.data) {
      return (
        <ScrollView contentContainerStyle={styles.content}>
          <DriverWaybillInfoBlock title="运单信息" details={waybill.data} />
          <DriverWaybillRouteBlock title="路线信息" details={waybill.data} />
          <DriverWaybillFreightBlock title="运费信息" details={waybill.data} />
        </ScrollView>
      );
    }
    if (waybill.loading) return <Loading />;
    return (
      <View style={styles.failed}>
        <PictureMessage
          picture="network_error"
          lines="加载失败，请检查网络后重试"
          button={{ text: '重新加载', onClick: waybill.run }}
        />
      </View>
    );
  }
  return (
    <QVSafeAreaView style={styles.page}>
      <QVHeader title="运单详情" />
      {content()}
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
  failed: { flex: 1, justifyContent: 'center' },
});
