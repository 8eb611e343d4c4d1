/*
 * Starts locating when the page opens and draws a circle for each position that arrives. Commands
 * go to the map through a ref, while positions come back as native events.
 */
import { useEffect, useRef } from 'react';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { isAndroid } from '@/app/theme';
import { MapView } from '@/common';

/** Despite its name, this page shows a map, with a circle around the phone's position. */
export function ListViewDemo() {
  const mapRef = useRef<MapViewHandle>(null);
  // Effects run after mounting, when the ref is set. The empty list prevents a restart at every
  // render.
  useEffect(() => {
    mapRef.current?.nativeMethod('onCreate');
    mapRef.current?.nativeMethod('startLocation');
  }, []);
  useNativeEventEmitter('LOCATION_RESULT', ({ longitude, latitude }) =>
    mapRef.current?.nativeMethod('drawCircle', [
      {
        radius: isAndroid ? '10000' : '1000',
        fillColor: '#77111111',
        strokeColor: '#55FC891F',
        strokeWidth: '5',
        longitude: Number(longitude),
        latitude: Number(latitude),
      },
    ]),
  );
  return <MapView ref={mapRef} style={{ flex: 1 }} />;
}
