/*
 * Simulates the GPS track of a vehicle and derives parking stops, mileage and daily statistics
 * from it. simulateTrack builds whole days, each an outbound and a return trip made of points five
 * minutes apart, and then cuts them to the requested period. Nothing is stored: the seed and the
 * day determine the points, so repeated requests agree with each other. The evaluating functions
 * expect points in chronological order and recognise a stop only by the time gap between two
 * neighbours.
 */
import dayjs from 'dayjs';

/** A string in the format "YYYY-MM-DD HH:mm:ss", which sorts chronologically. */
type Time = string;
export type TrackPoint = {
  location: { latitude: number; longitude: number };
  direction: number;
  speed: number;
  acquisitionTime: Time;
  /** The odometer reading, in kilometres. */
  totalMileage: number;
  address: string;
};
export type ParkingStop = { parkingStartDate: Time; minutes: number; address: string; lat: number; lgt: number };

const timeFormat = 'YYYY-MM-DD HH:mm:ss';
const intervalMinutes = 5;
const restIntervalCount = 6;
const yard = { lat: 25.03, lgt: 102.87, address: '云南省昆明市官渡区大板桥街道货场路6号' };
const destinations = [
  { lat: 25.58, lgt: 100.31, address: '云南省大理市凤仪镇华营物流园3号库' },
  { lat: 25.07, lgt: 101.5, address: '云南省楚雄市东瓜镇彝海公铁联运站' },
  { lat: 25.48, lgt: 100.56, address: '云南省祥云县祥城镇龙溪果蔬市场' },
];
type Place = typeof yard;

/** Places along the motorway to the west, each with the longitude of its western end. */
const motorwayPlaces: [longitude: number, place: string][] = [
  [102.6, '昆明市西山区'],
  [102.2, '昆明市安宁市'],
  [101.7, '楚雄彝族自治州禄丰市'],
  [101.35, '楚雄彝族自治州楚雄市'],
  [100.9, '楚雄彝族自治州南华县'],
  [100.45, '大理白族自治州祥云县'],
  [0, '大理白族自治州大理市'],
];
/**
 * Takes the first entry whose limit isn't east of the longitude, so the list must run from east to
 * west. For example, 101.5 skips the limits 102.6, 102.2 and 101.7 and matches 101.35.
 */
export const addressAt = (longitude: number) =>
  `云南省${motorwayPlaces.find(([from]) => longitude >= from)?.[1] ?? ''}G56杭瑞高速`;

const roundToOneDecimal = (value: number) => Number(value.toFixed(1));

function measureSegment(a: Place | TrackPoint['location'], b: Place | TrackPoint['location']) {
  const [start, end] = [a, b].map((place) => ('lat' in place ? { latitude: place.lat, longitude: place.lgt } : place));
  // Treats the area as flat, with 111.2 km per degree. Degrees of longitude shrink with the cosine
  // of the latitude.
  const northKm = (end.latitude - start.latitude) * 111.2;
  const eastKm = (end.longitude - start.longitude) * 111.2 * Math.cos((start.latitude * Math.PI) / 180);
  // The direction is in degrees clockwise from north. Adding 360 before the remainder avoids
  // negative values: due west is -90 and becomes 270.
  return {
    km: Math.hypot(northKm, eastKm),
    direction: Math.round((Math.atan2(eastKm, northKm) * 180) / Math.PI + 360) % 360,
  };
}

/** Returns the track from one place to another, with a rest in the middle. */
function createTrack(from: Place, to: Place, start: dayjs.Dayjs, odometer: number): TrackPoint[] {
  // One step is about 5.4 km in five minutes, or some 65 km/h. From the yard to the second
  // destination, 138 km give 27 steps. Places closer than about 2.6 km would give zero steps and a
  // division by zero below.
  const stepCount = Math.round((measureSegment(from, to).km * 1.05) / 5.4);
  const locationAt = (index: number) => {
    const fraction = index / stepCount;
    // The outer sine is zero at both ends, so the winding track still starts and ends at the given
    // places.
    const deviation = Math.sin(fraction * Math.PI) * (0.06 * Math.sin(fraction * 9) + 0.015 * Math.sin(fraction * 31));
    return {
      latitude: from.lat + (to.lat - from.lat) * fraction + deviation,
      longitude: from.lgt + (to.lgt - from.lgt) * fraction + deviation * 0.3,
    };
  };
  let drivenKm = 0;
  const points: TrackPoint[] = [];
  for (let index = 0; index <= stepCount; index++) {
    const location = locationAt(index);
    // The first point has no predecessor, so it takes its direction from the step ahead. That step
    // isn't added to the distance until the next round.
    const segment = measureSegment(locationAt(Math.max(0, index - 1)), index ? location : locationAt(1));
    if (index) drivenKm += segment.km;
    const isEndpoint = index === 0 || index === stepCount;
    // Points in the second half are 30 minutes later. With 27 steps, point 13 is at minute 65 and
    // point 14 at minute 100.
    const minutes = index * intervalMinutes + (index > stepCount / 2 ? restIntervalCount * intervalMinutes : 0);
    points.push({
      location,
      direction: segment.direction,
      speed: isEndpoint ? 0 : Math.round((segment.km * 60) / intervalMinutes),
      acquisitionTime: start.add(minutes, 'minute').format(timeFormat),
      totalMileage: roundToOneDecimal(odometer + drivenKm),
      address: index === 0 ? from.address : index === stepCount ? to.address : addressAt(location.longitude),
    });
    // Repeats the middle point one minute later with speed 0. In the example, the gap from minute
    // 66 to 100 is then found as a stop of 34 minutes.
    if (index === Math.floor(stepCount / 2)) {
      const restPoint = { ...points[index], speed: 0 };
      points.push({ ...restPoint, acquisitionTime: start.add(minutes + 1, 'minute').format(timeFormat) });
    }
  }
  return points;
}

/** Returns the track of one day. The truck travels to its destination and back, as if two drivers took turns. */
function createDayTrack(seed: number, day: dayjs.Dayjs): TrackPoint[] {
  const destination = destinations[seed % destinations.length];
  // Odd seeds leave at 06:10 and even ones at 00:10, and the return trip starts 12 hours later.
  // Even the longest trip ends before midnight, which keeps consecutive days in order.
  const start = day.startOf('day').add(seed % 2 ? 370 : 10, 'minute');
  const dailyKm = measureSegment(yard, destination).km * 2.1;
  const odometer = 86000 + seed * 1370 + day.diff(dayjs('2026-01-01'), 'day') * dailyKm;
  const outboundTrack = createTrack(yard, destination, start, odometer);
  return [
    ...outboundTrack,
    ...createTrack(destination, yard, start.add(12, 'hour'), outboundTrack[outboundTrack.length - 1].totalMileage),
  ];
}

/**
 * Returns the positions that a vehicle reported between two times. If `to` is in the future, the positions end at the
 * current time.
 */
export function simulateTrack(seed: number, from: Time, to: Time): TrackPoint[] {
  // The strings sort chronologically, so the first one is the earlier of the two times.
  const end = [to, dayjs().format(timeFormat)].sort()[0];
  const points: TrackPoint[] = [];
  for (let day = dayjs(from).startOf('day'); day.format(timeFormat) <= end; day = day.add(1, 'day')) {
    points.push(...createDayTrack(seed, day));
  }
  return points.filter(({ acquisitionTime: time }) => time >= from && time <= end);
}

const minutesBetween = (from: Time, to: Time) => dayjs(to).diff(from, 'minute');

/** Returns the stops of a vehicle: gaps between its positions that are longer than two reporting intervals. */
export const parkingStopsOf = (track: readonly TrackPoint[]): ParkingStop[] =>
  track.flatMap((point, index) => {
    const nextPoint = track[index + 1];
    // The last point has no successor and counts as 0 minutes, so a vehicle that is still standing
    // there adds no stop.
    const minutes = nextPoint ? minutesBetween(point.acquisitionTime, nextPoint.acquisitionTime) : 0;
    if (minutes <= 2 * intervalMinutes) return [];
    const { latitude: lat, longitude: lgt } = point.location;
    return [{ parkingStartDate: point.acquisitionTime, minutes, address: point.address, lat, lgt }];
  });

export const mileageOf = (track: readonly TrackPoint[]) =>
  track.length ? roundToOneDecimal(track[track.length - 1].totalMileage - track[0].totalMileage) : 0;

export const formatDuration = (minutes: number) =>
  minutes < 60 ? `${Math.round(minutes)}分钟` : `${Math.floor(minutes / 60)}小时${Math.round(minutes % 60)}分钟`;

/** Calculates a vehicle's statistics for one day from its track. */
export function dayStatsOf(track: readonly TrackPoint[]) {
  const parkingStops = parkingStopsOf(track);
  const parkedMinutes = parkingStops.reduce((sum, { minutes }) => sum + minutes, 0);
  const onlineMinutes = track.length
    ? minutesBetween(track[0].acquisitionTime, track[track.length - 1].acquisitionTime)
    : 0;
  const mileage = mileageOf(track);
  // Driving time is online time minus parked time: 120 minutes online with 34 parked leave 86, and
  // 86 km in that time are 60 km/h. The conditions prevent divisions by zero for an empty track or
  // one without stops.
  return {
    mileage,
    operationDurations: formatDuration(onlineMinutes - parkedMinutes),
    allParkingDurations: formatDuration(parkedMinutes),
    speed: onlineMinutes > parkedMinutes ? roundToOneDecimal((mileage * 60) / (onlineMinutes - parkedMinutes)) : 0,
    parkingDurations: formatDuration(parkingStops.length ? parkedMinutes / parkingStops.length : 0),
    parkingNumber: parkingStops.length,
    onlineDuration: formatDuration(onlineMinutes),
  };
}
