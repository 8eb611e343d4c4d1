import { toGcj02 } from '../datum';
import { isApproximate, mayLocate } from '../device/mayLocate';
import { type PositionNeed, readPosition } from '../device/position';
import { places } from '../places';

/** Coordinates without the rest mean that the place has no known name; nothing at all, that it was not found. */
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
/** What the position is for. */
const needs = {
  /** The name of the place. Indoors a phone may only remember where it was some minutes ago, which is near enough. */
  address: { maxAge: 10 * minute, isNamed: true },
  /** The same on a photo, which is evidence. */
  photo: { maxAge: minute, isNamed: true },
  /** Only the point, for a map or to find what is near. */
  point: { maxAge: 10 * minute, isNamed: false },
  /** Whether the phone is within some kilometres of a place, asked by one of many who all want to be the first. */
  fence: { maxAge: minute, isNamed: false, isQuick: true },
};

async function locate(need: PositionNeed): Promise<CurrentPosition> {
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
  /** On a poor network the name takes its time: who can use the bare point until then hears of it first. */
  async getCurrentPosition(
    purpose: keyof typeof needs = 'address',
    hearPoint?: (point: CurrentPosition) => void,
  ): Promise<CurrentPosition> {
    // While the user reads the question for it, no time is lost. One that stays without an answer is asked once more.
    const answer = mayLocate().catch(mayLocate);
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

  /** After a position that was not found: whether the user lets the app know it at all. */
  mayLocate: () => mayLocate(),

  /** The same as a sentence for the user. */
  async whyNotFound() {
    const isAllowed = await MapModule.mayLocate().catch(() => true);
    return isAllowed ? '获取定位失败，请检测手机是否开启Gps' : '没有定位权限，请在系统设置中开启';
  },

  /** After one that is too far off: whether the user lets the app know it only roughly. */
  isApproximate: () => isApproximate(),

  /** Calls back with the JSON text of the places found, or with nothing. */
  async suggestionSearch(wanted: { keyword: string; city: string }, callback: (json?: string) => void) {
    const found = await places.search(wanted);
    if (found.length) callback(JSON.stringify(found));
    else callback();
  },

  registerSuggestionListener() {},
  unregisterSuggestionListener() {},
};
