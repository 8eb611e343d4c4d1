/*
 * Tests the path from choosing a station to the result of a payment, with a mocked phone and
 * platform. The pages are rendered one at a time, and `navigations` records where they would go.
 * The first tests cover the station and the ticket that is handed to the scanner. The others call
 * `writeOffRefuel` directly in place of a scan, then check the requests, the messages and the
 * records page, which must notice a late payment by itself.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { writeOffRefuel } from '@/business/scanner/writeOffRefuel';
import { mockPlatform, paths, renderPage } from '@/test';

import { QRCodeScanCAV } from '../membership/QRCodeScanCAV';

import { OilPlatformWriteOffForOil } from './OilPlatformWriteOffForOil';
import { OilPlatformWriteOffRecord } from './OilPlatformWriteOffRecord';

const writeOffPath = paths.oil.driverVerification;
const ticket = { id: 7, siteNo: 'X1', gunNo: 2, amount: 950, price: 785, liter: 121, gasType: '0#柴油' };
/**
 * The same purchase as `ticket`, in the form that the scanner gets: `id` becomes `tcc`, and the
 * other values stay as they are.
 */
const writeOffData = { tcc: 7, siteNo: 'X1', gunNo: 2, amount: 950, price: 785, liter: 121, gasType: '0#柴油' };

test('passes the selected fuel purchase to the scanner as the pump reported it, and shows there which one it is', async () => {
  mockHost({ MapModule: { getCurrentPosition: async () => ({ latitude: 25, longitude: 102 }) } });
  // The first search finds no station, which brings up the dialog with the retry button. The
  // second search finds one.
  const siteLists = [[], [{ siteNo: 'X1', siteName: '西山站' }]];
  mockPlatform({
    [paths.oil.pageSite]: () => ({ data: { records: siteLists.shift() } }),
    [paths.oil.findGvrOilRecord]: ({ siteNo }) => ({ data: { records: siteNo === 'X1' ? [ticket] : [] } }),
  });
  const { navigations, unmount } = renderPage(OilPlatformWriteOffForOil);
  fireEvent.click(await screen.findByText('重试'));
  fireEvent.click(await screen.findByText('去核销'));
  for (const text of ['￥9.50', '7.85元 / 升', '1.21L']) expect(screen.getByText(text)).toBeTruthy();
  expect(navigations).toEqual([['goToNext', { routeName: 'QRCodeScanCAV', oilWriteOffData: writeOffData }]]);
  // Remove the first page, so that the text below can only be found in the scanner.
  unmount();

  renderPage(QRCodeScanCAV, { oilWriteOffData: writeOffData });
  screen.getByText('2号枪 ￥9.50');
});

// If the phone has moved a long way, the app requests the position twice: to measure the distance, and to find the
// nearest station.
test.each([1, 2])(
  'keeps a station that the attendant selects while the app is looking for the nearest one (position request %i of 2)',
  async (requestNumber) => {
    jest.useFakeTimers();
    let position = { latitude: 25, longitude: 102 };
    // The mock calls this variable anew for each request, so the test can later replace it with a
    // function that answers late.
    let getPosition = async () => position;
    mockHost({ MapModule: { getCurrentPosition: () => getPosition() } });
    mockPlatform({
      // The station is named after the latitude of the search, so the screen shows which position
      // was used.
      [paths.oil.pageSite]: ({ lat }) => ({ data: { records: [{ siteNo: `X${lat}`, siteName: `${lat}号站` }] } }),
      [paths.oil.findGvrOilRecord]: { data: { records: [] } },
    });
    renderPage(OilPlatformWriteOffForOil);
    const advanceMs = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
    async function reopenAppAtLatitude(latitude: number) {
      position = { ...position, latitude };
      await advanceMs(3_600_000);
      act(() => msg.emit('app:changed'));
      await advanceMs(100);
    }
    await advanceMs(100);
    // The station only changes if the phone has moved a long way.
    await reopenAppAtLatitude(25.03);
    // 0.03 degrees of latitude are about 3.3 km, which is too little for a new search. The next
    // step, to 26, is about 111 km.
    expect(screen.getByText('25号站')).toBeTruthy();
    await reopenAppAtLatitude(26);
    expect(screen.getByText('26号站')).toBeTruthy();

    let sendPosition = () => {};
    // Each request stays open until `sendPosition` is called, which answers the newest one.
    getPosition = () => new Promise((resolve) => (sendPosition = () => resolve(position)));
    await reopenAppAtLatitude(27);
    // Answering the first request lets the app measure the distance and ask again, so the
    // selection below falls into the second request. In the other case, the first request is still
    // open.
    if (requestNumber > 1) await act(async () => sendPosition());
    act(() => void msg.emit('curStation', { siteNo: 'X9', siteName: '9号站' }));
    // The late answer would lead to station 27. It must not replace the station that the attendant
    // has just selected.
    sendPosition();
    getPosition = async () => position;
    await advanceMs(100);
    expect(screen.getByText('9号站')).toBeTruthy();
    jest.useRealTimers();
  },
);

// Each row has a name, the platform's reply, the text to expect and the navigation to expect.
// Undefined means that this part is not checked.
test.each([
  [
    'the platform returns a payment number',
    { data: { pumpOilNo: 'H1' } },
    undefined,
    { routeName: 'WriteOffDetails', pumpOilNo: 'H1' },
  ],
  [
    'the platform returns no payment number',
    { data: null },
    '已提交核销，等待付款完成',
    { routeName: 'OilPlatformWriteOffRecord' },
  ],
  ['the platform refuses', { success: false, msg: '付款码已失效' }, '付款码已失效', undefined],
  ['no reply arrives', new Error('Network Error'), '查看核销记录', undefined],
])(
  'if a pay code is scanned twice, sends it only once and shows the right result: %s',
  async (_, reply, expectedText, expectedNavigation) => {
    const { requests } = mockPlatform({ [writeOffPath]: reply, [paths.oil.pageSite]: { data: {} } });
    // The position never arrives, so the search for a station can neither add a request nor show a
    // dialog during the test.
    mockHost({ MapModule: { getCurrentPosition: () => new Promise(() => {}) } });
    const { navigations } = renderPage(OilPlatformWriteOffForOil);
    // The second call comes before any reply to the first, as when the scanner reads the same code
    // twice.
    act(() => {
      writeOffRefuel(' CODE ', writeOffData);
      writeOffRefuel(' CODE ', writeOffData);
    });
    if (expectedText) expect(await screen.findByText(expectedText)).toBeTruthy();
    if (expectedNavigation) await waitFor(() => expect(navigations).toMatchObject([['goToNext', expectedNavigation]]));
    // Exactly one request may be sent, and the code must have lost its surrounding spaces.
    expect(requests).toEqual([[writeOffPath, { ...writeOffData, qccode: 'CODE' }]]);
  },
);

test('if a scan gets no reply, the records show the result of the payment', async () => {
  const record = { pumpOilNo: 'H1', writeOffStatus: 0 };
  const path = lists.energy.pageVerificationDetail.url;
  // Each reply contains a copy of the record, so the page sees the later change of
  // `writeOffStatus` only if it loads the list again.
  mockPlatform({ [writeOffPath]: new Error('Network Error'), [path]: () => ({ data: { records: [{ ...record }] } }) });
  const { navigations } = renderPage(OilPlatformWriteOffRecord);
  await act(async () => writeOffRefuel('CODE', writeOffData));
  fireEvent.click(await screen.findByText('未核销'));
  expect(navigations.at(-1)?.[1]).toMatchObject({
    routeName: 'WriteOffDetails',
    pumpOilNo: 'H1',
    scannedAt: expect.any(Number),
  });
  record.writeOffStatus = 1;
  // The page reloads every 2.5 seconds soon after a scan, which is longer than the default wait of
  // one second.
  await screen.findByText('已核销', {}, { timeout: 4000 });
});

test('the records also show a payment that a driver makes a few minutes after the scan', async () => {
  jest.useFakeTimers();
  const record = { pumpOilNo: 'H1', writeOffStatus: 0, writeOffTime: '2026-12-24 10:00:00' };
  // The last scan was for another driver, who has already paid.
  const laterRecord = { pumpOilNo: 'H2', writeOffStatus: 1, writeOffTime: '2026-12-24 10:03:00' };
  // One day before the newest record, far beyond the 10 minutes in which a payment is still
  // expected.
  const oldRecord = { pumpOilNo: 'H0', writeOffStatus: 0, writeOffTime: '2026-12-23 10:00:00' };
  const path = lists.energy.pageVerificationDetail.url;
  mockPlatform({
    [writeOffPath]: new Error('Network Error'),
    [path]: () => ({ data: { records: [laterRecord, { ...record }, oldRecord] } }),
  });
  const { navigations } = renderPage(OilPlatformWriteOffRecord);
  async function openUnpaidRecords() {
    for (const row of screen.getAllByText('未核销')) {
      fireEvent.click(row);
      await act(() => jest.advanceTimersByTimeAsync(1000));
    }
    // `splice(0)` also empties the record, so the next call returns only its own navigations.
    return navigations.splice(0).map(([, params]) => params);
  }
  // H1 was written off 3 minutes before the newest record, H2, so its scan time is 180,000 ms
  // before the last scan.
  const scannedAt = Date.now() - 180_000;
  await act(async () => void writeOffRefuel('CODE', writeOffData));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  const expectedParams = [
    { pumpOilNo: 'H1', scannedAt },
    { pumpOilNo: 'H0', scannedAt: undefined },
  ];
  expect(await openUnpaidRecords()).toMatchObject(expectedParams);
  // More than a minute after the scan, the fast reload has stopped, but H1 is still within its 10
  // minutes. Its scan time must not move with the clock.
  await act(() => jest.advanceTimersByTimeAsync(200_000));
  expect(await openUnpaidRecords()).toMatchObject(expectedParams);
  record.writeOffStatus = 1;
  // Long enough for one round of the slow reload, which runs every 15 seconds.
  await act(() => jest.advanceTimersByTimeAsync(16_000));
  expect(screen.getAllByText('已核销')).toHaveLength(2);
  jest.useRealTimers();
});
