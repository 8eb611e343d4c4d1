import type { StyleProp, ViewStyle } from 'react-native';

import type { ViewHandle } from './commands';

type Props<Own = unknown> = { style?: StyleProp<ViewStyle> } & Own;
/** The platform sends many numbers as texts. */
type Numeric = number | string;
export type LifeCycle = { onCreate: object; onDestroy: undefined };

type MapMarker = {
  lat: Numeric;
  lon: Numeric;
  iconName: string;
  pressIconName?: string;
  /** Degrees, clockwise from the north; turns a vehicle. */
  markerDirection?: Numeric;
  /** Comes back with "MARKER_CLICK_RESULT"; a record or its JSON text. */
  data?: unknown;
};

/** Records of vehicles, track points and parking stops are handed over as the platform sent them. */
export type MapCommands = LifeCycle & {
  onCreate: { zoomLevel?: Numeric; mapType?: Numeric };
  startLocation: undefined;
  setCenter: {
    lat: Numeric;
    lon: Numeric;
    /** Height at the foot of the map that a card covers; the place stands in the middle of the rest. */
    covered?: Numeric;
  };
  drawCircle: {
    /** In metres. */
    radius: Numeric;
    /** "#RRGGBB", or "#AARRGGBB" with the alpha first. */
    fillColor: string;
    strokeColor: string;
    strokeWidth: Numeric;
    longitude: Numeric;
    latitude: Numeric;
  };
  ADD_MARKERS: { markers: MapMarker[] };
  DRAW_MONITOR_MARKER: { monitorMarkers: object[] };
  DRAW_CLUSTER_MARKER: {
    monitorMarkers: object[];
    /** The user has just looked for these: they come into view, wherever he has moved the map. */
    isSought?: boolean;
  };
  SET_TRACK_MARKERS: { trackMarkers: object[] };
  DRAW_LINE_AND_CAR_MOVE: {
    trackData: object[];
    carIndex?: object;
    /** Whose track it is: renewed, it is brought into view again only until its user has moved or zoomed the map. */
    of?: string;
  };
  TRACK_RESUME_CAR: undefined;
  TRACK_PAUSE_CAR: undefined;
  SET_CAR_MOVE_PROGRESS: { progress: Numeric };
  SET_CAR_RESUME_MOVE: { progress: Numeric };
  MAP_CLEAR_DRAW: undefined;
};
export type MapViewProps = Props<{
  /** "" = no mark at the phone's own position. */
  locationIcon?: string;
  /** Reports the places around a tapped point. */
  isTapPosition?: boolean;
  /** Another point is marked; the places around it are still to come. */
  onChosen?: () => void;
  /** The phone's position was asked for and is not known; `why` is for its user. */
  onMissing?: (why: string) => void;
  zoomControlsEnabled?: boolean;
  zoomLevel?: Numeric;
  /** Without effect: the map never turns. */
  rotateGestureEnabled?: boolean;
}>;
export type MapViewHandle = ViewHandle<MapCommands>;

export type CertiCameraProps = Props<{ cameraType?: string }>;
export type CertiCameraHandle = ViewHandle<LifeCycle>;

export type WatermarkCommands = LifeCycle & { pageType: string; carList: string; dissmissHistoryBtn: undefined };
export type WatermarkCameraProps = Props;
export type WatermarkCameraHandle = ViewHandle<WatermarkCommands>;

export type RecordVideoCommands = LifeCycle & { startRecording: undefined; stopRecording: undefined };
export type RecordVideoProps = Props<{
  isBack?: boolean;
  enableTorch?: boolean;
  /** A recording has ended without a film; the user knows. */
  onFail?: () => void;
}>;
export type RecordVideoHandle = ViewHandle<RecordVideoCommands>;

export type ScanCommands = LifeCycle & {
  startScan: undefined;
  stopScan: undefined;
  startAnnimation: undefined; // sic
  stopAnnimation: undefined; // sic
};
export type QRCodeScanProps = Props<{ torchMode?: boolean }>;
export type QRCodeScanHandle = ViewHandle<ScanCommands>;

export type PdfViewProps = Props<{
  url: string;
  /** The first page can be read. */
  onDrawn?: () => void;
  /** Also a web page that stands at the address; else that counts as a document that cannot be opened. */
  showsWebPages?: boolean;
}>;
export type ChartProps = Props<{
  /** The description of the chart as plain data: no functions, for it travels as text. */
  option: object;
  height: number;
}>;
