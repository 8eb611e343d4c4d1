import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MapViewHandle } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { mapFoot, MapFrame, MapLoadFailed } from '@/business/tracking';
import { Spinner, Text } from '@/common';

type VehicleMapProps = {
  view: RefObject<MapViewHandle | null>;
  zoomLevel?: string;
  over?: ReactNode;
  isLoading?: boolean;
  /** Asks again for what did not load. */
  onRetry?: () => Promise<unknown>;
  /** Why that did not load, when the platform said so. */
  reason?: string;
  /** Told how much of the map's foot the card covers. */
  onCovered?: (height: number) => unknown;
  children: ReactNode;
};

/**
 * A whole map with cards: `over` below the way back, the others at its foot. How its load goes is told there as well,
 * for on a slow network nobody wants to be held until it ends.
 */
export function VehicleMap({ view, zoomLevel = '9', over, children, ...load }: VehicleMapProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <MapFrame view={view} start={{ zoomLevel, mapType: '1' }} map={{ rotateGestureEnabled: false }}>
      <View pointerEvents="box-none" style={styles.belowBack}>
        {over}
      </View>
      <View pointerEvents="box-none" style={mapFoot}>
        {load.isLoading ? (
          <View style={styles.notice}>
            <Text style={styles.text}>加载中...</Text>
            <Spinner size={px2dp(40)} />
          </View>
        ) : load.onRetry ? (
          <MapLoadFailed onRetry={load.onRetry} reason={load.reason} style={styles.above} />
        ) : null}
        {/* The map goes on behind the phone's keys. Below another page the card has no height, and covers as much. */}
        <View
          onLayout={({ nativeEvent: { layout } }) =>
            layout.height && load.onCovered?.(layout.height + bottom + mapFoot.bottom)
          }
        >
          {children}
        </View>
      </View>
    </MapFrame>
  );
}

const styles = StyleSheet.create({
  belowBack: { position: 'absolute', top: px2dp(116), left: px2dp(24), right: px2dp(24) },
  above: { marginBottom: px2dp(16) },
  notice: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: px2dp(16),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
