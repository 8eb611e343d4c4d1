/** A picture on the map: its SVG, its size, and the point in it that marks the place. */
export type MapPicture = { svg: string; size: [number, number]; anchor: [number, number] };

const blue = '#2A64F4';
const green = '#10B809';
const orange = '#FF8916';
const red = '#FF4026';
const grey = '#8A94A6';

const createSvg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="100%" height="100%">${content}</svg>`;

/** A pin with a white edge, whose tip marks the place. `symbol` is drawn in white in the middle of its head. */
function createPin(color: string, symbol: string, scale = 1): MapPicture {
  const outline = 'M18 42 C16 36 4 28 4 17 a14 14 0 0 1 28 0 C32 28 20 36 18 42 Z';
  const svg = createSvg(36, 44, `<path d="${outline}" fill="${color}" stroke="#fff" stroke-width="2.5"/>${symbol}`);
  return { svg, size: [36 * scale, 44 * scale], anchor: [18 * scale, 42 * scale] };
}

const whiteStroke = 'fill="none" stroke="#fff" stroke-width="2" stroke-linecap="round" stroke-linejoin="round"';
const symbols = {
  dot: '<circle cx="18" cy="17" r="5" fill="#fff"/>',
  pump: `<path ${whiteStroke} d="M12 24 V12 a2 2 0 0 1 2-2 h5 a2 2 0 0 1 2 2 V24 M10.5 24 h12 M14.5 14 h4 M21 17 h2 v4.500 a1.500 1.500 0 0 0 3 0 V14 l-2.500-2.500"/>`,
  drop: '<path d="M18 8.500 C21 13 23.500 16 23.500 19 a5.500 5.500 0 0 1 -11 0 C12.500 16 15 13 18 8.500 Z" fill="#fff"/>',
  spanner: `<path ${whiteStroke} stroke-width="2.600" d="M12.500 23 L18.500 17 M24 12.500 l-2.800 1.200 -1.200 -1.200 1.200 -2.800 a4 4 0 1 0 2.800 2.800 Z"/>`,
  createLetter: (letter: string) =>
    `<text x="18" y="22.200" text-anchor="middle" font-size="14.500" font-weight="600" fill="#fff">${letter}</text>`,
};

const createStationPictures = (name: string, color: string, symbol: string): [string, MapPicture][] => [
  [name, createPin(color, symbol)],
  [`${name}_press`, createPin(color, symbol, 1.35)],
];

/** A lorry seen from above, facing north. */
const createLorrySvg = (color: string) =>
  createSvg(
    28,
    52,
    `<rect x="4" y="3" width="20" height="47" rx="5" fill="#111" opacity=".18"/>
    <rect x="4" y="17" width="20" height="32" rx="2.500" fill="#fff" stroke="${color}" stroke-width="2"/>
    <path d="M9 24 h10 M9 31 h10 M9 38 h10" stroke="${color}" stroke-width="1.500" opacity=".45"/>
    <path d="M5 15 V8 a5 5 0 0 1 5 -5 h8 a5 5 0 0 1 5 5 V15 Z" fill="${color}" stroke="#fff" stroke-width="1.500"/>
    <path d="M8 9.500 a3 3 0 0 1 3 -3 h6 a3 3 0 0 1 3 3 Z" fill="#fff" opacity=".9"/>`,
  );
const createLorryPicture = (color: string): MapPicture => ({
  svg: createLorrySvg(color),
  size: [28, 52],
  anchor: [14, 26],
});

export const drivingLorryPicture = createLorryPicture(green);
export const standingLorryPicture = createLorryPicture(grey);
/** For lorries that the platform reports as neither moving nor stationary. */
export const unknownStateLorryPicture = createLorryPicture(red);
export const playbackLorryPicture = createLorryPicture(blue);

/** Marks a place along a track where the lorry was parked. */
export const parkingPicture: MapPicture = {
  svg: createSvg(
    28,
    28,
    `<circle cx="14" cy="14" r="12" fill="${orange}" stroke="#fff" stroke-width="2.500"/>
    <text x="14" y="19.200" text-anchor="middle" font-size="14.500" font-weight="700" fill="#fff">P</text>`,
  ),
  size: [28, 28],
  anchor: [14, 14],
};

export const startPicture = createPin(green, symbols.createLetter('起'));
export const endPicture = createPin(red, symbols.createLetter('终'));
export const selectedPointPicture = createPin(blue, symbols.dot, 1.1);

const markerPictures = new Map<string, MapPicture>([
  ...createStationPictures('icon_cnpc_station', red, symbols.pump),
  ...createStationPictures('icon_qv_oil_station', blue, symbols.drop),
  ...createStationPictures('icon_qv_wx_station', orange, symbols.spanner),
  ['ic_tour_record_car', playbackLorryPicture],
  ['imgv_map_track_zhuang', createPin(green, symbols.createLetter('装'))],
  ['imgv_map_track_xie', createPin(orange, symbols.createLetter('卸'))],
]);
const plainPin = createPin(blue, symbols.dot);

/** Returns the picture of a marker by its name, or a plain pin if the map does not know the name. */
export const getMarkerPicture = (name?: string) => markerPictures.get(name ?? '') ?? plainPin;
