import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { goTo, type ScreenProps, useReloadOnFocus } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { MapFrame } from '@/business/tracking';
import { EnterpriseGate, QVHeader, useFormRecord } from '@/common';

import { TransportFilterPanel } from './parts/TransportFilterPanel';
import { TransportSearchBar } from './parts/TransportSearchBar';
import { VehicleColumn } from './parts/VehicleColumn';
import { type LiveVehicle, useLiveTransport } from './useLiveTransport';

const openVehicle = ({ carNo, carrierEnterpriseId, transportId }: LiveVehicle) =>
  goTo('SupplySharingSourceTransportTrajectory', { carNo, transportId, enterpriseId: carrierEnterpriseId });

const LiveMap = observer(function LiveMap({ orderSourceId }: { orderSourceId?: string }) {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const mapRef = useRef<MapViewHandle>(null);
  const transport = useLiveTransport(mapRef, enterpriseId, orderSourceId);
  const [status, setStatus, getLatestStatus] = useFormRecord<number | null>(() => null);
  const [isListShown, setIsListShown] = useState(false);
  useReloadOnFocus(() => void transport.load(status));
  useNativeEventEmitter('MAP_MONITOR_MARKER_CLCIK', ({ title }) => {
    const vehicle = transport.vehicles.find(({ carNo }) => carNo === title);
    if (vehicle) openVehicle(vehicle);
  });

  return (
    <MapFrame mapRef={mapRef} mapProps={{ locationIcon: '' }} hasBackButton={false}>
      <TransportSearchBar isListShown={isListShown} onListButtonPress={() => setIsListShown(!isListShown)} />
      <View pointerEvents="box-none" style={[styles.overlay, isListShown && styles.listColumn]}>
        {isListShown ? (
          <VehicleColumn vehicles={transport.vehicles} onClick={openVehicle} />
        ) : (
          <TransportFilterPanel
            {...transport}
            type={status}
            retry={() => transport.load(status)}
            onChange={(key, code) => {
              if (key === 'type') setStatus(() => code);
            }}
            reset={() => transport.applyFilter(status, [])}
            submit={() => transport.applyFilter(getLatestStatus())}
          />
        )}
      </View>
    </MapFrame>
  );
});

/** The tab "运输实况": a map with the vehicles that transport cargo for the company's sources. */
export const SupplySharingLiveTransportTab = ({ route: { params } }: ScreenProps<'SupplySharingLiveTransportTab'>) => (
  <View style={styles.page}>
    <QVHeader title="运输实况" renderLeft={params.isTab ? () => null : undefined} />
    <EnterpriseGate>
      <LiveMap key={params.orderSourceId} orderSourceId={params.orderSourceId} />
    </EnterpriseGate>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  overlay: { ...StyleSheet.absoluteFill },
  // Leave room below the list for the search bar.
  listColumn: { right: 'auto', bottom: px2dp(132) },
});
