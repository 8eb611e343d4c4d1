import { type ReactNode, useRef, useState } from 'react';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { PlaybackPanel } from '@/business/tracking';
import type { TrackPoint, VehicleStop } from '@/business/tracking/apiTypes';

import type { TimeSpan } from '../track';
import { useTrack } from '../useTrack';

import { ParkingMarkTips, TrackMarkTips } from './MapTips';
import { VehicleMap } from './VehicleMap';

type TrackMapProps = {
  trackParams: TimeSpan & { carNo: string; transportId?: string };
  /** Renders more content below the details of the track. */
  renderFooter?: (stops?: VehicleStop[]) => ReactNode;
};

/** A map with a track that can be played back. Tapping the track or a stop shows what the vehicle did there. */
export function TrackMap({ trackParams, renderFooter }: TrackMapProps) {
  const mapRef = useRef<MapViewHandle>(null);
  const [selectedPoint, setSelectedPoint] = useState<TrackPoint & VehicleStop>();
  const close = () => setSelectedPoint(undefined);
  const { track, stops, playback, loadingProps } = useTrack(mapRef, trackParams, close);
  useNativeEventEmitter('EVENT_TRACK_MARKER_CLICK', setSelectedPoint);
  return (
    <VehicleMap
      mapRef={mapRef}
      zoomLevel="6"
      {...loadingProps}
      overlay={
        selectedPoint &&
        (selectedPoint.parkingStartDate ? (
          <ParkingMarkTips markerDetail={selectedPoint} onClose={close} />
        ) : (
          <TrackMarkTips markerDetail={selectedPoint} onClose={close} />
        ))
      }
    >
      <PlaybackPanel track={track} playback={playback}>
        {renderFooter?.(stops)}
      </PlaybackPanel>
    </VehicleMap>
  );
}
