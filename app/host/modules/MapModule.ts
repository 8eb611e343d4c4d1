import { Platform } from 'react-native';

import { toGcj02 } from '../datum';
import { type PositionOptions, readPosition } from '../device/position';
import { isLocationApproximate, requestLocationPermission } from '../device/requestLocationPermission';
import { places } from '../places';

/** If only the coordinates are set, the place has no known name. If nothing is set, the position was not found. */
export type CurrentPosition = {
  latitude?: number;
  longitude?: number;
  province?: string;
  city?: string;
  district?: string;
  street?: string;
  addressDetail?: string;
};

const timeoutMs = 15_000;

const minuteMs = 60_000;
/** The requirements for a position, by purpose. */
const optionsByPurpose = {
  /** The address. Indoors, a phone may only know where it was a few minutes ago, which is close enough. */
  address: { maxAgeMs: 10 * minuteMs, needsAddress: true },
  /** The address for a photo. The position has to be more recent, because photos are evidence. */
  photo: { maxAgeMs: minuteMs, needsAddress: true },
  /** Only the coordinates, for a map or a nearby search. */
  point: { maxAgeMs: 10 * minuteMs, needsAddress: false },
  /**
   * Whether the phone is within a few kilometres of a place. This must be fast, because many drivers want to grab the
   * same cargo source.
   */
  fence: { maxAgeMs: minuteMs, needsAddress: false, isUrgent: true },
};

async function locate(options: PositionOptions): Promise<CurrentPosition> {
  const wgs84Position = await readPosition(options);
  if (!wgs84Position) return {};
  const { latitude, longitude } = toGcj02(wgs84Position);
  return { latitude, longitude };
}

async function addAddressFields(position: CurrentPosition): Promise<CurrentPosition> {
  const { latitude, longitude } = position;
  if (latitude === undefined || longitude === undefined) return {};
  const [place] = await places.findNearby({ latitude, longitude });
  if (!place) return position;
  const { province, city, area, street, name } = place;
  const addressDetail = `${province}${city === province ? '' : city}${area}${name || street}`;
  return { ...position, province, city, district: area, street, addressDetail };
}

export const MapModule = {
  /**
   * Returns the phone's position and, if the purpose needs it, the address. `onLocateEnd` gets the coordinates as soon
   * as they are known, while the address is still loading, or an empty object if no position was found.
   */
  async getCurrentPosition(
    purpose: keyof typeof optionsByPurpose = 'address',
    onLocateEnd?: (point: CurrentPosition) => void,
  ): Promise<CurrentPosition> {
    // A browser asks the user by itself when the position is requested. Don't check the permission before that: some
    // browsers always report it as denied, for example those of phones with HarmonyOS 5.
    if (Platform.OS !== 'web') {
      // If the user has not answered the permission dialog within a minute, `requestLocationPermission` rejects. In that
      // case, ask again.
      const permissionRequest = requestLocationPermission().catch(requestLocationPermission);
      if (!(await permissionRequest.catch(() => true))) return {};
    }
    const options = optionsByPurpose[purpose];
    let currentPosition: CurrentPosition = {};
    const updatePosition = async () => {
      currentPosition = await locate(options);
      onLocateEnd?.(currentPosition);
      if (options.needsAddress) currentPosition = await addAddressFields(currentPosition);
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeout = new Promise<void>((resolve) => (timer = setTimeout(resolve, timeoutMs)));
    await Promise.race([updatePosition().catch(() => undefined), timeout]);
    clearTimeout(timer);
    return currentPosition;
  },

  /** Whether the app may access the phone's location at all. Callers check this if no position was found. */
  requestLocationPermission: () => requestLocationPermission(),

  /** Returns the reason why no position was found, as a message for the user. */
  async getLocationFailureReason() {
    const isAllowed = await MapModule.requestLocationPermission().catch(() => true);
    return isAllowed ? '获取定位失败，请检测手机是否开启Gps' : '没有定位权限，请在系统设置中开启';
  },

  /**
   * Whether the app only has access to the approximate location. Callers check this if the phone seems too far away, or
   * if no position was found.
   */
  isLocationApproximate: () => isLocationApproximate(),

  /** Calls the callback with the places found, as JSON, or without an argument if there are none. */
  async suggestionSearch(query: { keyword: string; city: string }, callback: (json?: string) => void) {
    const results = await places.search(query);
    if (results.length) callback(JSON.stringify(results));
    else callback();
  },

  registerSuggestionListener() {},
  unregisterSuggestionListener() {},
};
