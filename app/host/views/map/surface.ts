import L from 'leaflet';

import { type Point, toGcj02, toWgs84 } from '../../datum';
import type { HostEvents } from '../../events';

import type { MapPicture } from './pictures';

export type SurfaceOptions = {
  /** Where the pictures of the ground come from, and the datum they are drawn in. */
  tiles: { address: string; datum: string; credit: string };
  zoomControl: boolean;
  /** Zoom at which the first place is shown. */
  startZoom: number;
};

/** Sends an event of the phone from the map's page to the screens. */
export type Tell = <Name extends keyof HostEvents>(name: Name, payload: HostEvents[Name]) => void;

const china = L.latLngBounds([18, 74], [53, 134]);
const deepestZoom = 19;

/** Lines instead of streets: without tiles, as without a network, the map still shows that and how far it moves. */
const Grid = L.GridLayer.extend({
  createTile: () => Object.assign(document.createElement('div'), { className: 'grid' }),
});

/** The ground of the map, its controls, and what decides which part of it is seen. */
export function openSurface(element: HTMLElement, { tiles, zoomControl, startZoom }: SurfaceOptions) {
  const map = L.map(element, {
    zoomControl: false,
    attributionControl: false,
    minZoom: 3,
    maxZoom: deepestZoom,
    // That is left to the observer below.
    trackResize: false,
    // Named here because the library asks for a function of old before it believes in SVG.
    renderer: new L.SVG(),
  });
  map.fitBounds(china);
  new (Grid as unknown as new () => L.GridLayer)().addTo(map);
  if (tiles.address) L.tileLayer(tiles.address, { maxNativeZoom: 18, maxZoom: deepestZoom }).addTo(map);
  if (tiles.credit) {
    const credit = Object.assign(document.createElement('span'), { textContent: tiles.credit });
    L.control.attribution({ prefix: credit.innerHTML }).addTo(map);
  }
  L.control.scale({ imperial: false, maxWidth: 90 }).addTo(map);
  if (zoomControl) L.control.zoom({ position: 'topright', zoomInTitle: '放大', zoomOutTitle: '缩小' }).addTo(map);

  const isWgs84 = tiles.datum === 'wgs84';
  /** From the app's coordinates to those of the tiles. */
  const at = (point: Point) => {
    const { latitude, longitude } = isWgs84 ? toWgs84(point) : point;
    return L.latLng(latitude, longitude);
  };
  const pointAt = ({ lat, lng }: L.LatLng): Point => {
    const point = { latitude: lat, longitude: lng };
    return isWgs84 ? toGcj02(point) : point;
  };

  let isPlaced = false;
  /** What a map without a size has yet to show, for there is no telling at which zoom. */
  let waiting: (() => void) | undefined;
  function placeWaiting() {
    if (!map.getSize().y) return;
    waiting?.();
    waiting = undefined;
  }
  function place(how: () => void) {
    isPlaced = true;
    waiting = how;
    placeWaiting();
  }

  /** `covered` is the height of what lies over the foot of the map. */
  function centre(point: Point, covered = 0) {
    const zoom = isPlaced && !waiting ? map.getZoom() : startZoom;
    const middle = map.project(at(point), zoom).add([0, covered / 2]);
    place(() => {
      // A change of zoom that is still under way would swallow the next one, such as that to a whole track.
      const animate = zoom === map.getZoom() ? undefined : false;
      map.setView(map.unproject(middle, zoom), zoom, { animate });
    });
  }

  const resize = new ResizeObserver(() => {
    // Below another page it keeps its size: to lose it during a move would leave the map beside its place.
    if (!element.clientHeight) return;
    map.invalidateSize();
    placeWaiting();
  });
  resize.observe(element);

  return {
    map,
    at,
    pointAt,
    setStartZoom(zoom: number) {
      startZoom = Math.min(zoom, deepestZoom);
    },

    centre,

    /** Brings places into view; with `first` only when nothing else has decided yet what is seen. */
    bringIntoView(points: Point[], first?: 'first') {
      if (!points.length || (first && isPlaced)) return;
      if (points.length === 1) return centre(points[0]);
      place(() => {
        // Screens lay their search bars and panels over the upper and lower part.
        const { x, y } = map.getSize();
        map.fitBounds(L.latLngBounds(points.map(at)), {
          paddingTopLeft: [x * 0.07, y * 0.16],
          // The zoom keys, and half a mark.
          paddingBottomRight: [zoomControl ? 64 : x * 0.07, y * 0.34],
          maxZoom: Math.max(startZoom, 16),
          animate: false,
        });
      });
    },

    close() {
      resize.disconnect();
      map.remove();
    },
  };
}
export type Surface = ReturnType<typeof openSurface>;

type Look = { heading?: number; plate?: string; drop?: number };

/** A picture as a mark of the map, turned to a heading and with a plate that far below it if these are given. */
export function markOf({ svg, size, anchor }: MapPicture, { heading, plate, drop = 0 }: Look = {}) {
  const html = document.createElement('div');
  const picture = Object.assign(document.createElement('div'), { className: 'picture', innerHTML: svg });
  if (heading !== undefined) picture.style.transform = `rotate(${heading}deg)`;
  html.append(picture);
  const style = `margin-top: ${drop}px`;
  if (plate)
    html.append(Object.assign(document.createElement('div'), { className: 'plate', style, textContent: plate }));
  html.className = 'picture';
  return L.divIcon({ html, iconSize: size, iconAnchor: anchor, className: '' });
}
