import type { StyleProp, ViewStyle } from 'react-native';

import type { ViewHandle } from './lazyCommandView';

type Props<OwnProps = unknown> = { style?: StyleProp<ViewStyle> } & OwnProps;
/** The platform sends many numbers as strings. */
type Numeric = number | string;
export type LifecycleCommands = { onCreate: object; onDestroy: undefined };

type MapMarker = {
  lat: Numeric;
  lon: Numeric;
  iconName: string;
  pressIconName?: string;
  /** Degrees clockwise from north. Rotates the picture of a vehicle. */
  markerDirection?: Numeric;
  /** Returned with "MARKER_CLICK_RESULT". A record or its JSON. */
  data?: unknown;
};

/** Records of vehicles, track points and parking stops are passed on as the platform sent them. */
export type MapCommands = LifecycleCommands & {
  onCreate: { zoomLevel?: Numeric; mapType?: Numeric };
  startLocation: undefined;
  setCenter: {
    lat: Numeric;
    lon: Numeric;
    /** Height of the card that covers the bottom of the map. The place is shown in the middle of the visible part. */
    coveredHeight?: Numeric;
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
    /**
     * Whether the user has just searched for these vehicles. If so, they are brought into view, even if the user has
     * moved the map elsewhere.
     */
    isSearchResult?: boolean;
  };
  SET_TRACK_MARKERS: { trackMarkers: object[] };
  DRAW_LINE_AND_CAR_MOVE: {
    trackData: object[];
    carIndex?: object;
    /** Identifies the track. If the same track is updated, the map stays where the user has moved or zoomed it. */
    trackId?: string;
  };
  TRACK_RESUME_CAR: undefined;
  TRACK_PAUSE_CAR: undefined;
  SET_CAR_MOVE_PROGRESS: { progress: Numeric };
  SET_CAR_RESUME_MOVE: { progress: Numeric };
  MAP_CLEAR_DRAW: undefined;
};
export type MapViewProps = Props<{
  /** "" hides the marker at the phone's own position. */
  locationIcon?: string;
  /** Whether a tap on the map reports the places around the tapped point. */
  isTapPosition?: boolean;
  /** Called when the map starts to look for the places around another point. */
  onPlacesLoadStart?: () => void;
  /** Called if the phone's position was requested, but can't be found. `reason` is a message for the user. */
  onLocationFailure?: (reason: string) => void;
  zoomControlsEnabled?: boolean;
  zoomLevel?: Numeric;
  /** Has no effect, because the map never rotates. */
  rotateGestureEnabled?: boolean;
}>;
export type MapViewHandle = ViewHandle<MapCommands>;

export type CertiCameraProps = Props<{ cameraType?: string }>;
export type CertiCameraHandle = ViewHandle<LifecycleCommands>;

export type WatermarkCommands = LifecycleCommands & {
  pageType: string;
  carList: string;
  dissmissHistoryBtn: undefined;
};
export type WatermarkCameraProps = Props<{
  /** Returns the time that photos show, in milliseconds. The phone's clock may be wrong. */
  getTime: () => number;
}>;
export type WatermarkCameraHandle = ViewHandle<WatermarkCommands>;

export type RecordVideoCommands = LifecycleCommands & { startRecording: undefined; stopRecording: undefined };
export type RecordVideoProps = Props<{
  isBack?: boolean;
  enableTorch?: boolean;
  /** Called when a recording ends without a video. The user has already seen the reason. */
  onFail?: () => void;
}>;
export type RecordVideoHandle = ViewHandle<RecordVideoCommands>;

export type ScanCommands = LifecycleCommands & {
  startScan: undefined;
  stopScan: undefined;
  startAnnimation: undefined; // sic
  stopAnnimation: undefined; // sic
};
export type QRCodeScanProps = Props<{ torchMode?: boolean }>;
export type QRCodeScanHandle = ViewHandle<ScanCommands>;

export type PdfViewProps = Props<{
  url: string;
  /** Called when the first page can be read. */
  onDrawn?: () => void;
  /**
   * Whether to show a web page if there is one at the address. By default, it counts as a document that can't be
   * opened.
   */
  showsWebPages?: boolean;
}>;
export type ChartProps = Props<{
  /** The chart's options as plain data. They can't contain functions, because they are sent as JSON. */
  option: object;
  height: number;
}>;
