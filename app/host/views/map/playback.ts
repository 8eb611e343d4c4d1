import L from 'leaflet';

import type { Point } from '../../datum';

import { endPicture, playbackLorryPicture, startPicture } from './pictures';
import { type MapRecord, pointOf, toNumber } from './records';
import { createMarkerIcon, type EventReporter, type Surface } from './surface';
import { findNearestIndex, getPositionOnTrack, toTrack, type Track } from './track';

/** Duration of a track's playback in seconds. It is longer for tracks with more points. */
const getPlaybackSeconds = ({ points }: Track) => Math.min(60, Math.max(15, points.length / 10));

// Milliseconds between two progress events: often enough for a slider, but not too often for the connection between
// page and app on a cheap phone.
const progressIntervalMs = 100;

/** Shows the track of one vehicle, and the vehicle that moves along it. */
export function createPlayback({ map, toLatLng, fromLatLng, bringIntoView }: Surface, reportEvent: EventReporter) {
  const layer = L.layerGroup().addTo(map);
  let records: MapRecord[] = [];
  let track: Track | undefined;
  let lorryMarker: L.Marker | undefined;
  let progress = 0;
  let frameId = 0;
  let isFollowing = false;
  /** The id of the track that was last brought into view. */
  let shownTrackId: unknown;
  /**
   * Becomes `false` when the user moves or zooms the map after that track was brought into view. Until then, the map is
   * adjusted as the track grows.
   */
  let isMapAutoFitted = false;
  map.on('dragstart', () => (isFollowing = false));
  map.on('dragstart zoomstart', () => (isMapAutoFitted = false));

  function setProgress(newProgress: number) {
    progress = Math.min(1, Math.max(0, newProgress));
    if (!track || !lorryMarker) return;
    const position = getPositionOnTrack(track, progress);
    lorryMarker.setLatLng(toLatLng(position));
    const picture = lorryMarker.getElement()?.querySelector<HTMLElement>('.picture .picture');
    const heading = position.heading ?? toNumber(records[0].direction) ?? 0;
    if (picture) picture.style.transform = `rotate(${heading}deg)`;
    if (isFollowing && !map.getBounds().pad(-0.15).contains(lorryMarker.getLatLng()))
      map.panTo(lorryMarker.getLatLng());
  }

  function pause() {
    cancelAnimationFrame(frameId);
    frameId = 0;
  }

  function resume() {
    pause();
    // There is no track, or the vehicle has reached the end of the track. The app's page must show its play button
    // again.
    if (!track || progress >= 1) return reportEvent('MAP_TRACK_CAR_PROGRESS', { progress: 1 });
    const durationMs = getPlaybackSeconds(track) * 1000;
    const startTime = performance.now() - progress * durationMs;
    let lastReportTime = 0;
    isFollowing = true;
    const drawFrame = (time: number) => {
      setProgress((time - startTime) / durationMs);
      if (progress >= 1 || time - lastReportTime >= progressIntervalMs) {
        lastReportTime = time;
        reportEvent('MAP_TRACK_CAR_PROGRESS', { progress });
      }
      if (progress < 1) frameId = requestAnimationFrame(drawFrame);
    };
    frameId = requestAnimationFrame(drawFrame);
  }

  function drawTrack(points: Point[]) {
    const linePoints = points.map(toLatLng);
    const style = { lineCap: 'round', lineJoin: 'round' } as const;
    L.polyline(linePoints, { ...style, color: '#fff', weight: 9, interactive: false }).addTo(layer);
    L.polyline(linePoints, { ...style, color: '#2A64F4', weight: 5, interactive: false }).addTo(layer);
    // An invisible wide line for taps, because a finger is wider than the visible line.
    L.polyline(linePoints, { ...style, opacity: 0, weight: 28, bubblingMouseEvents: false })
      .on('click', ({ latlng }) =>
        reportEvent('EVENT_TRACK_MARKER_CLICK', records[findNearestIndex(points, fromLatLng(latlng))]),
      )
      .addTo(layer);
    L.marker(linePoints[0], { icon: createMarkerIcon(startPicture), interactive: false }).addTo(layer);
    L.marker(linePoints[linePoints.length - 1], { icon: createMarkerIcon(endPicture), interactive: false }).addTo(
      layer,
    );
  }

  return {
    /**
     * Replaces the track. The vehicle is placed at its start, or at the position of `carRecord`. `trackId` is the
     * track's id.
     */
    show(trackData: MapRecord[], carRecord?: unknown, trackId?: unknown) {
      pause();
      layer.clearLayers();
      progress = 0;
      [track, lorryMarker] = [undefined, undefined];
      records = trackData.filter(pointOf);
      const points = records.flatMap((record) => pointOf(record) ?? []);
      if (!points.length) return;

      const newTrack = toTrack(points);
      if (points.length > 1) {
        drawTrack(points);
        track = newTrack;
      }
      const heading = toNumber(records[0].direction) ?? 0;
      lorryMarker = L.marker(toLatLng(points[0]), {
        icon: createMarkerIcon(playbackLorryPicture, { heading }),
        interactive: false,
        zIndexOffset: 1000,
      }).addTo(layer);
      if (!trackId || trackId !== shownTrackId || isMapAutoFitted) {
        isFollowing = false;
        bringIntoView(points);
        isMapAutoFitted = true;
      }
      shownTrackId = track && trackId;
      const carPoint = pointOf(carRecord);
      setProgress(carPoint ? newTrack.progressValues[findNearestIndex(points, carPoint)] : 0);
    },
    pauseAt(newProgress: number) {
      pause();
      setProgress(newProgress);
    },
    resume,
    pause,
  };
}
