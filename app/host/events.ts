import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';

import type { Place } from './places';
import { useLatest } from './useLatest';

type Fields = Record<string, unknown>;
type WaterCameraOrigin = { routerFrom?: string; imgsLength?: number };

/** The payload of each host event, which is the same on every system. */
export type HostEvents = {
  APP_NET_CONNECT: undefined;
  APP_NET_CONNECT_STATE_CHANGE: { isConnect: '1' | '0' };
  LOCATION_RESULT: { longitude: number; latitude: number };
  MAP_TAP_POSITION: Place[];
  MAP_ZOOM_LEVEL: number;
  MARKER_CLICK_RESULT: Fields;
  MAP_MONITOR_MARKER_CLCIK: { title: string }; // sic
  MAP_TRACK_CAR_PROGRESS: { progress: number };
  EVENT_TRACK_MARKER_CLICK: Fields;
  map_position: {
    province: string;
    city: string;
    area: string;
    street: string;
    lon: number;
    lat: number;
    name: string;
  };
  CAMERA_RESULT: { filePath: string };
  EXIT_CAMERA: undefined;
  TAKE_WATER_CAMERA: {
    filePath: string;
    /** Missing if the phone did not know its position. */
    lat?: number;
    lng?: number;
    /** When the photo was taken, in Unix seconds. */
    time: string;
    address: string;
    carNum: string;
  };
  USER_WATER_CAMERA: { pageType: WaterCameraOrigin; time: string; address: string };
  waterHistory: { pageType: WaterCameraOrigin };
  WATER_CAR_NO: { carNo: string };
  waterFinish: undefined;
  CAMERA_RECORD_RESULT: string;
  onScanFinishBlock: string;
  /** 1 = close the page. */
  PAGE_CONTROL_QRCODE: number;
  /** 1 = saved. */
  SAVE_IMAGE_BACK: { status: number };
  /** A picture as Base64 text. */
  FaceCheckHelper: string;
  /** "success", or any other text if the payment failed. */
  PAY_RESULT: string;
  /** 0 = paid. */
  WeChat_Resp: { type: string; errCode: number };
  OIL_BACK: unknown;
  CHANGE_HOST: unknown;
  APP_INIT_COMPLETE: unknown;
  RECORD_FILE_RESULT: unknown;
  QR_CODE_RESULT: unknown;
  PAGE_CONTROL: unknown;
  VIDEO_PLAY_STATE: unknown;
};
export type HostEventName = keyof HostEvents;

/** Decodes the payload of an event. If it returns `undefined`, the payload is not valid, and no listener is called. */
type Decoder = (raw: unknown) => unknown;

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

function json(raw: unknown): unknown {
  if (typeof raw !== 'string') return raw;
  try {
    return JSON.parse(raw);
  } catch {
    return undefined;
  }
}

function record(raw: unknown): Fields | undefined {
  const value = json(raw);
  return isRecord(value) ? value : undefined;
}

function number(raw: unknown) {
  const value = Number(json(raw) ?? NaN);
  return Number.isFinite(value) ? value : undefined;
}

/** Decodes a string that some systems send directly and others inside a record. */
const textIn = (field: string) => (raw: unknown) => {
  const value = isRecord(raw) ? raw[field] : raw;
  return typeof value === 'string' ? value : undefined;
};

/** Decodes a record that some systems wrap in another one, as its only field. */
const recordIn = (field: string) => (raw: unknown) => {
  const outer = record(raw);
  const wrapped = outer && field in outer && Object.keys(outer).length === 1;
  return wrapped ? record(outer[field]) : outer;
};

function waterCamera(raw: unknown) {
  const fields = record(raw);
  return fields && { ...fields, pageType: record(fields.pageType) ?? {} };
}

function progress(raw: unknown) {
  const value = number(record(raw)?.progress);
  return value === undefined ? undefined : { progress: value };
}

function facePicture(raw: unknown) {
  const fields = typeof raw === 'string' && !raw.startsWith('{') ? undefined : record(raw);
  const picture = fields ? (record(fields.images)?.bestImage ?? fields.originalImageEncryptStr) : raw;
  return typeof picture === 'string' ? picture : undefined;
}

const nothing = null;
const asItIs: Decoder = (raw) => raw ?? null;

const decoders: Record<HostEventName, Decoder | typeof nothing> = {
  APP_NET_CONNECT: nothing,
  APP_NET_CONNECT_STATE_CHANGE: record,
  LOCATION_RESULT: record,
  MAP_TAP_POSITION: record,
  MAP_ZOOM_LEVEL: number,
  MARKER_CLICK_RESULT: recordIn('data'),
  MAP_MONITOR_MARKER_CLCIK: record,
  MAP_TRACK_CAR_PROGRESS: progress,
  EVENT_TRACK_MARKER_CLICK: recordIn('itemData'),
  map_position: record,
  CAMERA_RESULT: record,
  EXIT_CAMERA: nothing,
  TAKE_WATER_CAMERA: record,
  USER_WATER_CAMERA: waterCamera,
  waterHistory: waterCamera,
  WATER_CAR_NO: record,
  waterFinish: nothing,
  CAMERA_RECORD_RESULT: textIn('videoUrl'),
  onScanFinishBlock: textIn('qrcode'),
  PAGE_CONTROL_QRCODE: number,
  SAVE_IMAGE_BACK: record,
  FaceCheckHelper: facePicture,
  PAY_RESULT: textIn('result'),
  WeChat_Resp: record,
  OIL_BACK: asItIs,
  CHANGE_HOST: asItIs,
  APP_INIT_COMPLETE: asItIs,
  RECORD_FILE_RESULT: asItIs,
  QR_CODE_RESULT: asItIs,
  PAGE_CONTROL: asItIs,
  VIDEO_PLAY_STATE: asItIs,
};

type EventNames = { [Name in Exclude<HostEventName, 'FaceCheckHelper'>]: Name } & {
  Face_Check_Helper: 'FaceCheckHelper';
};

export const RnEvents = Object.fromEntries(
  Object.keys(decoders).map((name) => [name === 'FaceCheckHelper' ? 'Face_Check_Helper' : name, name]),
) as EventNames;

type Handler<Name extends HostEventName> = (payload: HostEvents[Name]) => void;
type Payload<Name extends HostEventName> = undefined extends HostEvents[Name]
  ? [payload?: HostEvents[Name]]
  : [payload: HostEvents[Name]];

export function sendHostEvent<Name extends HostEventName>(name: Name, ...[payload]: Payload<Name>) {
  DeviceEventEmitter.emit(name, payload);
}

const listeners = new Map<HostEventName, object[]>();

/**
 * Listens for a host event until `remove` is called. Only the newest listener is called, so that covered pages do not
 * react.
 */
export function handleNativeEventEmitter<Name extends HostEventName>(name: Name, handler: Handler<Name>) {
  const me = {};
  listeners.set(name, [...(listeners.get(name) ?? []), me]);
  const decode = decoders[name];
  const subscription = DeviceEventEmitter.addListener(name, (raw: unknown) => {
    if (listeners.get(name)?.at(-1) !== me) return;
    const payload = decode?.(raw);
    if (decode === nothing || payload !== undefined) handler(payload as HostEvents[Name]);
  });
  return {
    remove() {
      subscription.remove();
      listeners.set(
        name,
        (listeners.get(name) ?? []).filter((item) => item !== me),
      );
    },
  };
}

/** Listens for a host event while the component is mounted. */
export function useNativeEventEmitter<Name extends HostEventName>(name: Name, handler: Handler<Name>) {
  const latest = useLatest(handler);
  useEffect(() => {
    const subscription = handleNativeEventEmitter(name, (payload) => latest.current(payload));
    return () => subscription.remove();
  }, [name, latest]);
}
