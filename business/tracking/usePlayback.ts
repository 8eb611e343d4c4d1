import { type RefObject, useState } from 'react';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';

export type Playback = ReturnType<typeof usePlayback>;

/** Moves the vehicle along the track on the map. `pointCount` is the number of points of this track. */
export function usePlayback(mapRef: RefObject<MapViewHandle | null>, pointCount: number) {
  /** How far the vehicle has moved, from 0 to 1. */
  const [progress, setProgress] = useState(0);
  const [isPlaying, setIsPlaying] = useState(false);
  useNativeEventEmitter('MAP_TRACK_CAR_PROGRESS', (event) => {
    setProgress(event.progress);
    if (event.progress >= 1) setIsPlaying(false);
  });

  function togglePlaying() {
    if (isPlaying) {
      setIsPlaying(false);
      return mapRef.current?.nativeMethod('TRACK_PAUSE_CAR');
    }
    if (progress >= 1) {
      setProgress(0);
      mapRef.current?.nativeMethod('SET_CAR_MOVE_PROGRESS', [{ progress: '0' }]);
    }
    if (pointCount < 2) return tip('暂无数据');
    setIsPlaying(true);
    mapRef.current?.nativeMethod('TRACK_RESUME_CAR');
  }
  return {
    progress,
    isPlaying,
    togglePlaying,
    seek: (newProgress: number) =>
      mapRef.current?.nativeMethod('SET_CAR_MOVE_PROGRESS', [{ progress: String(newProgress) }]),
    seekAndPlay(newProgress: number) {
      if (pointCount < 2) return;
      setIsPlaying(true);
      mapRef.current?.nativeMethod('SET_CAR_RESUME_MOVE', [{ progress: String(newProgress) }]);
    },
    /** Resets the progress when a different track is shown, because the vehicle is at the start of the new track. */
    resetState() {
      setProgress(0);
      setIsPlaying(false);
    },
  };
}
