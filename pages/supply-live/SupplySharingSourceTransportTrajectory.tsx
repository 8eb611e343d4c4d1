import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { mapFooterStyle, MapFrame, MapLoadFailed, MapLoading } from '@/business/tracking';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { StatusModal } from './parts/StatusModal';
import { TrajectoryVehicleCard } from './parts/TrajectoryVehicleCard';
import { useFollowedVehicle } from './useFollowedVehicle';

/** Tracks a vehicle that transports the cargo of a source: its position, its route and its cargo. */
export function SupplySharingSourceTransportTrajectory({
  route: { params },
}: ScreenProps<'SupplySharingSourceTransportTrajectory'>) {
  const { carNo, enterpriseId, transportId } = params;
  const mapRef = useRef<MapViewHandle>(null);
  const { info, waybillId, statusHistory, videoDevice, loading, retry, failureReason } = useFollowedVehicle(mapRef, {
    carNo,
    enterpriseId,
    transportId,
  });
  const [isCardShown, setIsCardShown] = useState(true);
  const [isHistoryShown, setIsHistoryShown] = useState(false);
  const showCard = () => setIsCardShown(true);
  useNativeEventEmitter('MAP_MONITOR_MARKER_CLCIK', showCard);
  useNativeEventEmitter('MARKER_CLICK_RESULT', showCard);

  return (
    <MapFrame
      mapRef={mapRef}
      initialOptions={{ zoomLevel: '9', mapType: '1' }}
      mapProps={{ zoomControlsEnabled: true, rotateGestureEnabled: false, zoomLevel: 9 }}
    >
      {loading ? <MapLoading /> : null}
      <View pointerEvents="box-none" style={mapFooterStyle}>
        {retry ? <MapLoadFailed onRetry={retry} reason={failureReason} /> : null}
        {retry && !info ? null : isCardShown ? (
          <TrajectoryVehicleCard
            info={info}
            deviceInfo={videoDevice}
            curStatusInfo={statusHistory}
            waybillId={waybillId}
            showStatusModal={() => setIsHistoryShown(true)}
            onChange={() => setIsCardShown(false)}
          />
        ) : (
          <Touchable accessibilityRole="button" onPress={() => setIsCardShown(true)} style={styles.detailsButton}>
            <Picture name="iconTop" size={px2dp(28)} />
            <Text style={styles.text}>详情</Text>
          </Touchable>
        )}
      </View>
      {isHistoryShown && waybillId ? (
        <StatusModal transportId={waybillId} onClose={() => setIsHistoryShown(false)} />
      ) : null}
    </MapFrame>
  );
}

const styles = StyleSheet.create({
  detailsButton: {
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(14),
    borderRadius: px2dp(36),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
  text: { fontSize: px2dp(28), color: Colors.text5 },
});
