import L from 'leaflet';

import { type Point, toGcj02, toWgs84 } from '../../datum';
import type { HostEvents } from '../../events';

import type { MapPicture } from './pictures';

export type SurfaceOptions = {
  /** Where the map tiles come from, and their coordinate system: "gcj02" (Chinese maps) or "wgs84" (GPS). */
  tiles: { url: string; datum: string; attribution: string };
  zoomControl: boolean;
  /** The zoom at which the first place is shown. */
  startZoom: number;
};

/** Reports an event on the map, such as a tap on a marker, to the app's pages. */
export type EventReporter = <Name extends keyof HostEvents>(name: Name, payload: HostEvents[Name]) => void;

const chinaBounds = L.latLngBounds([18, 74], [53, 134]);
const maxZoom = 19;

/**
 * A grid instead of streets. If there are no tiles, for example without a network, the user still sees that the map
 * moves, and how far.
 */
const Grid = L.GridLayer.extend({
  createTile: () => Object.assign(document.createElement('div'), { className: 'grid' }),
});

/** Creates the map with its background and controls, and decides which part of it is visible. */
export function createMapSurface(element: HTMLElement, { tiles, zoomControl, startZoom }: SurfaceOptions) {
  const map = L.map(element, {
    zoomControl: false,
    attributionControl: false,
    minZoom: 3,
    maxZoom,
    // The `ResizeObserver` below tracks the size instead.
    trackResize: false,
    // Always use SVG. By default, Leaflet uses it only if the browser has `createSVGRect`, even though it never calls
    // this function.
    renderer: new L.SVG(),
  });
  map.fitBounds(chinaBounds);
  new (Grid as unknown as new () => L.GridLayer)().addTo(map);
  if (tiles.url) L.tileLayer(tiles.url, { maxNativeZoom: 18, maxZoom }).addTo(map);
  if (tiles.attribution) {
    const attributionElement = Object.assign(document.createElement('span'), { textContent: tiles.attribution });
    L.control.attribution({ prefix: attributionElement.innerHTML }).addTo(map);
  }
  L.control.scale({ imperial: false, maxWidth: 90 }).addTo(map);
  if (zoomControl) L.control.zoom({ position: 'topright', zoomInTitle: '放大', zoomOutTitle: '缩小' }).addTo(map);

  const isWgs84 = tiles.datum === 'wgs84';
  /** Converts the app's coordinates to those of the tiles. */
  const toLatLng = (point: Point) => {
    const { latitude, longitude } = isWgs84 ? toWgs84(point) : point;
    return L.latLng(latitude, longitude);
  };
  const fromLatLng = ({ lat, lng }: L.LatLng): Point => {
    const point = { latitude: lat, longitude: lng };
    return isWgs84 ? toGcj02(point) : point;
  };

  let isPositioned = false;
  /**
   * Moves the map to the requested position as soon as the map has a size. Before that, the zoom can't be calculated.
   */
  let pendingMove: (() => void) | undefined;
  function runPendingMove() {
    if (!map.getSize().y) return;
    pendingMove?.();
    pendingMove = undefined;
  }
  function moveMap(move: () => void) {
    isPositioned = true;
    pendingMove = move;
    runPendingMove();
  }

  /** `coveredHeight` is the height of the card that covers the bottom of the map. */
  function centerMap(point: Point, coveredHeight = 0) {
    const zoom = isPositioned && !pendingMove ? map.getZoom() : startZoom;
    const centerPixel = map.project(toLatLng(point), zoom).add([0, coveredHeight / 2]);
    moveMap(() => {
      // An animated zoom that is still running would swallow the next one, such as the zoom to a whole track.
      const animate = zoom === map.getZoom() ? undefined : false;
      map.setView(map.unproject(centerPixel, zoom), zoom, { animate });
    });
  }

  const resizeObserver = new ResizeObserver(() => {
    // The height is 0 while another page covers the map. In that case, keep the map's previous size: if the size
    // changed during an animated move, the move would end in the wrong place.
    if (!element.clientHeight) return;
    map.invalidateSize();
    runPendingMove();
  });
  resizeObserver.observe(element);

  return {
    map,
    toLatLng,
    fromLatLng,
    setStartZoom(zoom: number) {
      startZoom = Math.min(zoom, maxZoom);
    },

    centerMap,

    /** Brings places into view. With `onlyFirstTime`, does so only if nothing has been brought into view before. */
    bringIntoView(points: Point[], onlyFirstTime?: 'onlyFirstTime') {
      if (!points.length || (onlyFirstTime && isPositioned)) return;
      if (points.length === 1) return centerMap(points[0]);
      moveMap(() => {
        // The app's pages cover the upper and lower part of the map with search bars and panels.
        const { x, y } = map.getSize();
        map.fitBounds(L.latLngBounds(points.map(toLatLng)), {
          paddingTopLeft: [x * 0.07, y * 0.16],
          // Leave room for the zoom buttons and for half a marker.
          paddingBottomRight: [zoomControl ? 64 : x * 0.07, y * 0.34],
          maxZoom: Math.max(startZoom, 16),
          animate: false,
        });
      });
    },

    close() {
      resizeObserver.disconnect();
      map.remove();
    },
  };
}
export type Surface = ReturnType<typeof createMapSurface>;

type MarkerOptions = { heading?: number; plate?: string; plateOffset?: number };

/**
 * Returns a picture as a map marker. `heading` rotates the picture, and `plate` is shown below it. `plateOffset` moves
 * the plate further down, in pixels.
 */
export function createMarkerIcon(
  { svg, size, anchor }: MapPicture,
  { heading, plate, plateOffset = 0 }: MarkerOptions = {},
) {
  const markerElement = document.createElement('div');
  const picture = Object.assign(document.createElement('div'), { className: 'picture', innerHTML: svg });
  if (heading !== undefined) picture.style.transform = `rotate(${heading}deg)`;
  markerElement.append(picture);
  const style = `margin-top: ${plateOffset}px`;
  if (plate)
    markerElement.append(
      Object.assign(document.createElement('div'), { className: 'plate', style, textContent: plate }),
    );
  markerElement.className = 'picture';
  return L.divIcon({ html: markerElement, iconSize: size, iconAnchor: anchor, className: '' });
}
