import { type ReactNode, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce } from '@/app/host';
import { MapView, type MapViewHandle, type MapViewProps } from '@/app/host/views';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import { BackImageOn, EdgeToEdge } from '@/common';

type MapFrameProps = {
  /** The page uses this ref to send commands to the map. */
  mapRef: RefObject<MapViewHandle | null>;
  initialOptions?: { zoomLevel?: string; mapType?: string };
  mapProps?: MapViewProps;
  /** Whether the map itself has a back button. If false, there is a header with a back button above the map. */
  hasBackButton?: boolean;
  children?: ReactNode;
};

/** The position of cards at the bottom of a map, above the map's scale bar. */
export const mapFooterStyle = { position: 'absolute', left: px2dp(24), right: px2dp(24), bottom: px2dp(64) } as const;

/** A page with a map that fills the screen. Everything else is on top of the map. */
export function MapFrame({ mapRef, initialOptions = {}, mapProps, hasBackButton = true, children }: MapFrameProps) {
  useEffectOnce(() => {
    const mapView = mapRef.current;
    mapView?.nativeMethod('onCreate', [initialOptions]);
    return () => mapView?.nativeMethod('onDestroy');
  });
  const map = <MapView ref={mapRef} {...mapProps} style={styles.fill} />;
  return (
    <View style={styles.fill}>
      {hasBackButton ? <EdgeToEdge>{map}</EdgeToEdge> : map}
      {children}
      {hasBackButton ? (
        <View style={styles.back}>
          <BackImageOn />
        </View>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  back: {
    position: 'absolute',
    top: px2dp(16),
    left: px2dp(24),
    width: px2dp(80),
    height: px2dp(80),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: px2dp(40),
    backgroundColor: Colors.fill1,
    ...viewShadow,
  },
});
