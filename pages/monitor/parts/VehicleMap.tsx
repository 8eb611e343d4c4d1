import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MapViewHandle } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { RetryKey } from '@/common/loading/RetryKey';
import { MapFrame } from '@/common/tracking';

type VehicleMapProps = {
  view: RefObject<MapViewHandle | null>;
  zoomLevel?: string;
  over?: ReactNode;
  /** Asks again for what did not load. */
  onRetry?: () => Promise<unknown>;
  children: ReactNode;
};

/** A whole map with cards: `over` below the way back, the others at its foot. */
export function VehicleMap({ view, zoomLevel = '9', over, onRetry, children }: VehicleMapProps) {
  const { top, bottom } = useSafeAreaInsets();
  return (
    <MapFrame view={view} start={{ zoomLevel, mapType: '1' }} map={{ rotateGestureEnabled: false }}>
      <View pointerEvents="box-none" style={[styles.place, { top: top + px2dp(116) }]}>
        {over}
      </View>
      <View pointerEvents="box-none" style={[styles.place, { bottom: bottom + px2dp(24) }]}>
        {onRetry ? (
          <View style={styles.failed}>
            <Text style={styles.text}>加载失败，请检查网络</Text>
            <RetryKey onRetry={onRetry} />
          </View>
        ) : null}
        {children}
      </View>
    </MapFrame>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', left: px2dp(24), right: px2dp(24) },
  failed: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: px2dp(16),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
