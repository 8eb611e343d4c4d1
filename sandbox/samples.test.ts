/*
 * Checks that the sample records agree with each other, on data built once from createSamples and
 * only read by the tests. trips gives each waybill with a status below 5 a start and an end, and
 * the tests on overlaps and on creation order both use it. Times are compared as strings, which
 * works because the format runs from year to second with fixed widths.
 */
import dayjs from 'dayjs';

import { createData, now, type Row } from './data';
import { receiptsOf } from './receipts';
import { createSamples } from './samples';

const data = createData(createSamples(), () => {});
const format = (time: dayjs.Dayjs) => time.format('YYYY-MM-DD HH:mm:ss');

/** The trips that have taken place or are planned, from loading to delivery. */
const trips = data.waybills
  .filter(({ status }) => status < 5)
  .map((waybill) => {
    // An empty createTime becomes an empty array, which flatMap drops, so only points with a time
    // remain.
    const reportTimes = receiptsOf(data, waybill).flatMap(({ createTime }) => createTime || []);
    const start = reportTimes[0] ?? String(waybill.loadingBeginTime);
    // A truck needs at least four hours for most of the sample routes.
    const end = waybill.status > 2 ? reportTimes[reportTimes.length - 1] : format(dayjs(start).add(4, 'hour'));
    return { waybill, reportTimes, start, end };
  });

test.each(['carNo', 'trailerCarNo', 'driverId'])('no two trips at the same time have the same %s', (field) => {
  // The end is exclusive: with a trip from 08:00 to 12:00, another that starts at 12:00 passes and
  // one that starts at 11:59 is listed.
  const overlaps = trips.flatMap((trip) =>
    trips
      .filter((other) => other !== trip && trip.waybill[field] && other.waybill[field] === trip.waybill[field])
      .filter((other) => trip.start <= other.start && other.start < trip.end)
      .map((other) => [trip.waybill.transportId, other.waybill.transportId]),
  );
  expect(overlaps).toEqual([]);
});

test('waybills are created after their order or source, and reported later, one point after the other', () => {
  for (const { waybill, reportTimes } of trips) {
    const { transportId, orderNo, sourceId, createTime } = waybill;
    const origin =
      data.orders.find((order) => order.orderNo === orderNo) ?? data.sources.find(({ id }) => id === sourceId);
    // A missing origin counts as '', which sorts before any date, so such waybills are still
    // checked from createTime on.
    const times = [origin?.createTime ?? '', createTime, ...reportTimes, now()].map(String);
    const isInOrder = times.every((time, index) => !index || times[index - 1] < time);
    // The id stands on both sides and the times replace true on failure, so the message shows
    // which waybill is wrong and where.
    expect([transportId, isInOrder || times]).toEqual([transportId, true]);
  }
});

test('messages and exceptions are younger than the waybills and sources that they name', () => {
  const creationTimes = new Map(
    [...data.waybills, ...data.sources].map((row: Row) => [row.transportNo ?? row.sourceNo, String(row.createTime)]),
  );
  const mentions = [
    ...data.messages.flatMap(({ messageContent, createTime }) =>
      (messageContent.match(/(YD|HY)\d+/g) ?? []).map((number) => ({ number, createTime })),
    ),
    ...data.exceptionReports.flatMap(({ transportNo: number, createTime }) =>
      number ? { number, createTime: String(createTime) } : [],
    ),
  ];
  // Guards against a pattern that no longer matches, which would let the next check pass with
  // little or nothing to compare.
  expect(mentions.length).toBeGreaterThan(5);
  // The negated <= also catches a number missing from the map, since a comparison with undefined
  // is false.
  expect(mentions.filter(({ number, createTime }) => !(creationTimes.get(number)! <= createTime))).toEqual([]);
});

test('each person has one phone number, and each phone number belongs to one person', () => {
  const phoneFields = { name: 'wholeMobile', driverName: 'driverMobile', copilotName: 'copilotMobile' };
  const owners = [...data.people, ...data.waybills, ...data.exceptionReports].flatMap((row: Row) =>
    Object.entries(phoneFields).flatMap(([name, phone]) =>
      row[name] && row[phone] ? `${row[name]} ${row[phone]}` : [],
    ),
  );
  const pairs = [...new Set(owners)].map((pair) => pair.split(' '));
  // With duplicates gone, a person with two numbers makes two pairs but one name, and a shared
  // number makes two pairs but one number.
  for (const index of [0, 1]) expect(new Set(pairs.map((pair) => pair[index])).size).toBe(pairs.length);
});
