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

const patience = 15_000;

const minute = 60_000;
/** The requirements for a position, by purpose. */
const needs = {
  /** The name of the place. Indoors, a phone may only know where it was a few minutes ago, which is close enough. */
  address: { maxAgeMs: 10 * minute, isNamed: true },
  /** The name of the place for a photo. The position has to be more recent, because photos are evidence. */
  photo: { maxAgeMs: minute, isNamed: true },
  /** Only the coordinates, for a map or a nearby search. */
  point: { maxAgeMs: 10 * minute, isNamed: false },
  /**
   * Whether the phone is within a few kilometres of a place. This must be fast, because many drivers want to grab the
   * same cargo source.
   */
  fence: { maxAgeMs: minute, isNamed: false, isQuick: true },
};

async function locate(need: PositionOptions): Promise<CurrentPosition> {
  const measured = await readPosition(need);
  if (!measured) return {};
  const { latitude, longitude } = toGcj02(measured);
  return { latitude, longitude };
}

async function describe(position: CurrentPosition): Promise<CurrentPosition> {
  const { latitude, longitude } = position;
  if (latitude === undefined || longitude === undefined) return {};
  const [here] = await places.around({ latitude, longitude });
  if (!here) return position;
  const { province, city, area, street, name } = here;
  const addressDetail = `${province}${city === province ? '' : city}${area}${name || street}`;
  return { ...position, province, city, district: area, street, addressDetail };
}

export const MapModule = {
  /**
   * Returns the phone's position and, if the purpose needs it, the name of the place. `hearPoint` gets the coordinates
   * as soon as they are known, while the name is still loading.
   */
  async getCurrentPosition(
    purpose: keyof typeof needs = 'address',
    hearPoint?: (point: CurrentPosition) => void,
  ): Promise<CurrentPosition> {
    // If the user has not answered the permission dialog within a minute, `requestLocationPermission` rejects. In that
    // case, ask again.
    const answer = requestLocationPermission().catch(requestLocationPermission);
    if (!(await answer.catch(() => true))) return {};
    const need = needs[purpose];
    let known: CurrentPosition = {};
    const search = async () => {
      known = await locate(need);
      hearPoint?.(known);
      if (need.isNamed) known = await describe(known);
    };
    let timer: ReturnType<typeof setTimeout> | undefined;
    const enough = new Promise<void>((resolve) => (timer = setTimeout(resolve, patience)));
    await Promise.race([search().catch(() => undefined), enough]);
    clearTimeout(timer);
    return known;
  },

  /** Whether the app may access the phone's location at all. Callers check this if no position was found. */
  requestLocationPermission: () => requestLocationPermission(),

  /** Returns the reason why no position was found, as a message for the user. */
  async getFailureReason() {
    const isAllowed = await MapModule.requestLocationPermission().catch(() => true);
    return isAllowed ? '获取定位失败，请检测手机是否开启Gps' : '没有定位权限，请在系统设置中开启';
  },

  /**
   * Whether the app only has access to the approximate location. Callers check this if the phone seems too far away, or
   * if no position was found.
   */
  isLocationApproximate: () => isLocationApproximate(),

  /** Calls the callback with the places found, as JSON, or without an argument if there are none. */
  async suggestionSearch(wanted: { keyword: string; city: string }, callback: (json?: string) => void) {
    const found = await places.search(wanted);
    if (found.length) callback(JSON.stringify(found));
    else callback();
  },

  registerSuggestionListener() {},
  unregisterSuggestionListener() {},
};
