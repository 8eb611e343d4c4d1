/*
 * Loads one waybill by the `transportId` from the route and passes the same details to three
 * blocks, which do the formatting. `Loaded` stands between the request and the blocks: its child
 * is a function that takes the details, so the blocks need no handling for a waybill that is
 * absent.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, QVHeader, useServerData } from '@/common';

import { DriverWaybillFreightBlock } from './parts/DriverWaybillFreightBlock';
import { DriverWaybillInfoBlock } from './parts/DriverWaybillInfoBlock';
import { DriverWaybillRouteBlock } from './parts/DriverWaybillRouteBlock';

/** Shows a waybill to its driver: cargo, route and freight. */
export function DriverOrderDetail({ route }: ScreenProps<'DriverOrderDetail'>) {
  const { transportId } = route.params;
  // The request function is passed without being called, together with its parameters, so the hook
  // makes the call.
  const waybillResult = useServerData(api.supply.getTransportDetaill, { transportId });
  return (
    <View style={styles.page}>
      <QVHeader title="运单详情" />
      <Loaded result={waybillResult}>
        {(details) => (
          <ScrollView contentContainerStyle={styles.content}>
            <DriverWaybillInfoBlock title="运单信息" details={details} />
            <DriverWaybillRouteBlock title="路线信息" details={details} />
            <DriverWaybillFreightBlock title="运费信息" details={details} />
          </ScrollView>
        )}
      </Loaded>
    </View>
  );
}

/**
 * `gap` separates the blocks from each other, and `padding` keeps them off the page edges.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(20), padding: px2dp(24) },
});
