import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MapViewHandle } from '@/app/host/views';
import { px2dp } from '@/app/theme';
import { MapFrame } from '@/common/tracking';

type VehicleMapProps = {
  view: RefObject<MapViewHandle | null>;
  zoomLevel?: string;
  over?: ReactNode;
  children: ReactNode;
};

/** A whole map with cards: `over` below the way back, the others at its foot. */
export function VehicleMap({ view, zoomLevel = '9', over, children }: VehicleMapProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <MapFrame view={view} start={{ zoomLevel, mapType: '1' }} map={{ rotateGestureEnabled: false }}>
      <View pointerEvents="box-none" style={[styles.place, { top: top + px2dp(116) }]}>
        {over}
      </View>
      <View pointerEvents="box-none" style={[styles.place, { bottom: bottom + px2dp(24) }]}>
        {children}
      </View>
    </MapFrame>
  );
}

const styles = StyleSheet.create({ place: { position: 'absolute', left: px2dp(24), right: px2dp(24) } });
