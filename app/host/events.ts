/*
 * Turns the raw values that arrive through `DeviceEventEmitter` into typed payloads, and passes
 * each to one listener. A raw value first goes through the entry for its event in `decoders`,
 * where `undefined` ends its way. `listenerIds` keeps the ids of the listeners of each event in
 * the order of registration, and only the listener whose id is last calls its handler. Removing
 * that one makes the listener before it active again. Events from `sendHostEvent` use the same
 * emitter, so they are decoded too and need a payload that their decoder accepts.
 */
import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';

import type { Place } from './places';
import { useLatest } from './useLatest';

type Fields = Record<string, unknown>;
type WatermarkCameraOrigin = { routerFrom?: string; imgsLength?: number };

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
  USER_WATER_CAMERA: { pageType: WatermarkCameraOrigin; time: string; address: string };
  waterHistory: { pageType: WatermarkCameraOrigin };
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
type Decoder = (rawValue: unknown) => unknown;

/**
 * `null` has to be excluded because its `typeof` is also "object". Arrays pass, which
 * `MAP_TAP_POSITION` needs, as its payload is a list of places.
 */
const isObject = (value: unknown): value is Fields => typeof value === 'object' && value !== null;

function parseJson(rawValue: unknown): unknown {
  // A value that has already arrived as an object or a number is passed on as it is. Only text is
  // parsed.
  if (typeof rawValue !== 'string') return rawValue;
  try {
    return JSON.parse(rawValue);
  } catch {
    return undefined;
  }
}

function parseObject(rawValue: unknown): Fields | undefined {
  const value = parseJson(rawValue);
  return isObject(value) ? value : undefined;
}

function parseNumber(rawValue: unknown) {
  // `Number(null)` would be 0 and pass as a valid number, so `null` and failed parsing become
  // `NaN` and are rejected below. The text "14" gives 14.
  const value = Number(parseJson(rawValue) ?? NaN);
  return Number.isFinite(value) ? value : undefined;
}

/** Decodes a string that some systems send directly and others inside an object. */
const createTextDecoder = (field: string) => (rawValue: unknown) => {
  // The text is not parsed, because a scanned code can itself be JSON: '{"id":1}' must reach the
  // handler as that same text.
  const value = isObject(rawValue) ? rawValue[field] : rawValue;
  return typeof value === 'string' ? value : undefined;
};

/** Decodes an object that some systems wrap in another one, as its only field. */
const createNestedObjectDecoder = (field: string) => (rawValue: unknown) => {
  const outerObject = parseObject(rawValue);
  // The field counts as a wrapper only if it stands alone. `{ data: '{"id":"7"}' }` gives `{ id:
  // '7' }`, but `{ id: '7', data: 'of its own' }` is kept whole, because there `data` belongs to
  // the payload.
  const isWrapped = outerObject && field in outerObject && Object.keys(outerObject).length === 1;
  return isWrapped ? parseObject(outerObject[field]) : outerObject;
};

function parseWatermarkCamera(rawValue: unknown) {
  const fields = parseObject(rawValue);
  // `pageType` may be JSON text inside the JSON, so it is parsed separately. If it is missing or
  // unreadable, it becomes an empty object, so handlers can read its fields without a check, and
  // the event still arrives.
  return fields && { ...fields, pageType: parseObject(fields.pageType) ?? {} };
}

function parseProgress(rawValue: unknown) {
  const value = parseNumber(parseObject(rawValue)?.progress);
  // Compared with `undefined` because 0 is a valid progress. '{"progress":"0.5"}' becomes `{
  // progress: 0.5 }`.
  return value === undefined ? undefined : { progress: value };
}

function parseFacePicture(rawValue: unknown) {
  // Base64 text can't contain "{", so text that starts otherwise is taken as the picture itself
  // and is not parsed.
  const fields = typeof rawValue === 'string' && !rawValue.startsWith('{') ? undefined : parseObject(rawValue);
  // `bestImage` takes precedence if the payload has both fields. `images` may be an object or JSON
  // text.
  const picture = fields ? (parseObject(fields.images)?.bestImage ?? fields.originalImageEncryptStr) : rawValue;
  return typeof picture === 'string' ? picture : undefined;
}

/**
 * Marks events whose handlers get `undefined`, whatever was sent. The listener compares with this
 * value, so it must differ from every decoder.
 */
const noPayload = null;
/**
 * A missing value becomes `null`, since `undefined` would count as invalid and the handler would
 * not be called.
 */
const keepUnchanged: Decoder = (rawValue) => rawValue ?? null;

const decoders: Record<HostEventName, Decoder | typeof noPayload> = {
  APP_NET_CONNECT: noPayload,
  APP_NET_CONNECT_STATE_CHANGE: parseObject,
  LOCATION_RESULT: parseObject,
  MAP_TAP_POSITION: parseObject,
  MAP_ZOOM_LEVEL: parseNumber,
  MARKER_CLICK_RESULT: createNestedObjectDecoder('data'),
  MAP_MONITOR_MARKER_CLCIK: parseObject,
  MAP_TRACK_CAR_PROGRESS: parseProgress,
  EVENT_TRACK_MARKER_CLICK: createNestedObjectDecoder('itemData'),
  map_position: parseObject,
  CAMERA_RESULT: parseObject,
  EXIT_CAMERA: noPayload,
  TAKE_WATER_CAMERA: parseObject,
  USER_WATER_CAMERA: parseWatermarkCamera,
  waterHistory: parseWatermarkCamera,
  WATER_CAR_NO: parseObject,
  waterFinish: noPayload,
  CAMERA_RECORD_RESULT: createTextDecoder('videoUrl'),
  onScanFinishBlock: createTextDecoder('qrcode'),
  PAGE_CONTROL_QRCODE: parseNumber,
  SAVE_IMAGE_BACK: parseObject,
  FaceCheckHelper: parseFacePicture,
  PAY_RESULT: createTextDecoder('result'),
  WeChat_Resp: parseObject,
  OIL_BACK: keepUnchanged,
  CHANGE_HOST: keepUnchanged,
  APP_INIT_COMPLETE: keepUnchanged,
  RECORD_FILE_RESULT: keepUnchanged,
  QR_CODE_RESULT: keepUnchanged,
  PAGE_CONTROL: keepUnchanged,
  VIDEO_PLAY_STATE: keepUnchanged,
};

/**
 * Every key equals the name of its event, except `Face_Check_Helper`, which stands for
 * "FaceCheckHelper". The type and the mapping below must agree on this, because the cast hides any
 * difference.
 */
type EventNames = { [Name in Exclude<HostEventName, 'FaceCheckHelper'>]: Name } & {
  Face_Check_Helper: 'FaceCheckHelper';
};

export const RnEvents = Object.fromEntries(
  Object.keys(decoders).map((name) => [name === 'FaceCheckHelper' ? 'Face_Check_Helper' : name, name]),
) as EventNames;

type Handler<Name extends HostEventName> = (payload: HostEvents[Name]) => void;
/**
 * Makes the payload optional where its type allows `undefined`. That includes the events typed
 * `unknown`, while `sendHostEvent('PAY_RESULT')` without a text does not compile.
 */
type PayloadArgs<Name extends HostEventName> = undefined extends HostEvents[Name]
  ? [payload?: HostEvents[Name]]
  : [payload: HostEvents[Name]];

export function sendHostEvent<Name extends HostEventName>(name: Name, ...[payload]: PayloadArgs<Name>) {
  DeviceEventEmitter.emit(name, payload);
}

const listenerIds = new Map<HostEventName, object[]>();

/**
 * Listens for a host event until `remove` is called. Only the newest listener is called, so that covered pages do not
 * react.
 */
export function handleNativeEventEmitter<Name extends HostEventName>(name: Name, handler: Handler<Name>) {
  // An empty object serves as the id because it equals only itself. The same handler can thus be
  // registered twice and still count as two listeners.
  const listenerId = {};
  listenerIds.set(name, [...(listenerIds.get(name) ?? []), listenerId]);
  const decode = decoders[name];
  const subscription = DeviceEventEmitter.addListener(name, (rawValue: unknown) => {
    // The emitter calls all listeners of the event, so each one checks at that moment whether it
    // is still the newest.
    if (listenerIds.get(name)?.at(-1) !== listenerId) return;
    const payload = decode?.(rawValue);
    if (decode === noPayload || payload !== undefined) handler(payload as HostEvents[Name]);
  });
  return {
    remove() {
      subscription.remove();
      listenerIds.set(
        name,
        (listenerIds.get(name) ?? []).filter((otherId) => otherId !== listenerId),
      );
    },
  };
}

/** Listens for a host event while the component is mounted. */
export function useNativeEventEmitter<Name extends HostEventName>(name: Name, handler: Handler<Name>) {
  // The effect must not depend on `handler`, which is often a new function on each render.
  // Registering again would move a covered page to the end of the list, and it would take events
  // from the page on top.
  const latestHandlerRef = useLatest(handler);
  useEffect(() => {
    const subscription = handleNativeEventEmitter(name, (payload) => latestHandlerRef.current(payload));
    return () => subscription.remove();
  }, [name, latestHandlerRef]);
}
