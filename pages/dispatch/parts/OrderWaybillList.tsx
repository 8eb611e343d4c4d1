/*
 * Lists the waybills that belong to one order number, each as a card. The list component gets its
 * data source from the spread list definition. This code adds the order number as a parameter and,
 * through a ref, tells the list to initialise again when one of two device events arrives.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { useDeviceEvent } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { DispatcherWaybillCard } from '@/business/waybill';
import { type ListHandle, QVListView } from '@/common';

/** The waybills of one transport order. */
export function OrderWaybillList({ orderNo }: { orderNo?: string }) {
  const listRef = useRef<ListHandle>(null);
  // The ref is null while the list is not mounted, so an event that arrives then is ignored.
  const reload = () => listRef.current?._init();
  useDeviceEvent('flist', reload);
  useDeviceEvent('refrashTransportList', reload);
  return (
    <>
      <QVListView
        ref={listRef}
        {...lists.supply.pageWayBillAndStatisticsAll}
        params={{ orderNo }}
        keyProps="transportId"
        renderRow={(waybill) => (
          <View style={styles.row}>
            <DispatcherWaybillCard
              waybill={waybill}
              routerFrom="DispatchOrderDetailAndWaybill"
              hasOrdinaryWaybillActions
            />
          </View>
        )}
        emptyText="还没有派车"
      />
    </>
  );
}

const styles = StyleSheet.create({
  row: { marginHorizontal: px2dp(24), marginTop: px2dp(20) },
});
