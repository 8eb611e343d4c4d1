import type { ReactNode, RefObject } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { MapViewHandle } from '@/app/host/views';
import { Colors, px2dp } from '@/app/theme';
import { mapFooterStyle, MapFrame, MapLoadFailed } from '@/business/tracking';
import { Spinner, Text } from '@/common';

type VehicleMapProps = {
  mapRef: RefObject<MapViewHandle | null>;
  zoomLevel?: string;
  overlay?: ReactNode;
  isLoading?: boolean;
  /** Loads the data again. Only set if it failed to load. */
  onRetry?: () => Promise<unknown>;
  /** Why the data did not load, if the platform gave a reason. */
  reason?: string;
  /** Called with the height that the card covers at the bottom of the map. */
  onCoveredHeightChange?: (height: number) => unknown;
  children: ReactNode;
};

/** A full-screen map with cards: `overlay` below the back button, `children` at the bottom. */
export function VehicleMap({ mapRef, zoomLevel = '9', overlay, children, ...props }: VehicleMapProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <MapFrame mapRef={mapRef} initialOptions={{ zoomLevel, mapType: '1' }} mapProps={{ rotateGestureEnabled: false }}>
      <View pointerEvents="box-none" style={styles.belowBackButton}>
        {overlay}
      </View>
      <View pointerEvents="box-none" style={mapFooterStyle}>
        {props.isLoading ? (
          // Don't block the page while loading, because this can take a while on a slow network.
          <View style={styles.loadingMessage}>
            <Text style={styles.text}>加载中...</Text>
            <Spinner size={px2dp(40)} />
          </View>
        ) : props.onRetry ? (
          <MapLoadFailed onRetry={props.onRetry} reason={props.reason} style={styles.loadFailedMessage} />
        ) : null}
        {/* The covered height includes the navigation bar, because the map extends behind it. Ignore a height of 0,
            which the card has while another page covers this one. */}
        <View
          onLayout={({ nativeEvent: { layout } }) =>
            layout.height && props.onCoveredHeightChange?.(layout.height + bottom + mapFooterStyle.bottom)
          }
        >
          {children}
        </View>
      </View>
    </MapFrame>
  );
}

const styles = StyleSheet.create({
  belowBackButton: { position: 'absolute', top: px2dp(116), left: px2dp(24), right: px2dp(24) },
  loadFailedMessage: { marginBottom: px2dp(16) },
  loadingMessage: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: px2dp(16),
    padding: px2dp(24),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
});
