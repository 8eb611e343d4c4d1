import { type ReactNode, useRef, useState } from 'react';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { PlaybackPanel } from '@/business/tracking';

import type { Parking, Span, TrackPoint } from '../track';
import { useTrack } from '../useTrack';

import { ParkingMarkTips, TrackMarkTips } from './MapTips';
import { VehicleMap } from './VehicleMap';

type TrackMapProps = {
  asked: Span & { carNo: string; transportId?: string };
  /** Renders more content below the details of the track. */
  renderMore?: (parkings?: Parking[]) => ReactNode;
};

/** A map with a track that can be played back. Tapping the track or a stop shows what the vehicle did there. */
export function TrackMap({ asked, renderMore }: TrackMapProps) {
  const map = useRef<MapViewHandle>(null);
  const [tapped, setTapped] = useState<TrackPoint & Parking>();
  const close = () => setTapped(undefined);
  const { track, parkings, playback, progress } = useTrack(map, asked, close);
  useNativeEventEmitter('EVENT_TRACK_MARKER_CLICK', setTapped);
  return (
    <VehicleMap
      view={map}
      zoomLevel="6"
      {...progress}
      over={
        tapped &&
        (tapped.parkingStartDate ? (
          <ParkingMarkTips markerDetail={tapped} onClose={close} />
        ) : (
          <TrackMarkTips markerDetail={tapped} onClose={close} />
        ))
      }
    >
      <PlaybackPanel track={track} playback={playback}>
        {renderMore?.(parkings)}
      </PlaybackPanel>
    </VehicleMap>
  );
}
