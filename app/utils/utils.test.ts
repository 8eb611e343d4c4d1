/*
 * Tests the helpers with tables of inputs and expected results. The first table calls its helpers
 * while the file loads, so the settings they read must be in place before it; the other tables
 * hold only inputs, and the call happens inside the test. Helpers that touch the device run
 * against a mocked host, a spied `Linking` or a fake clock, and the tests record which callbacks,
 * links and messages result.
 */
import { Linking } from 'react-native';

import { config } from '@/app/config';
import { mockHost } from '@/app/host';

import { _, cleanAmount, cleanNumber, cleanRequestedAmount, parseFormatNum } from '.';
import { createMapLinks } from './maps';

// Must come before the table below, whose `ovImageUrl('F1')` row builds its link as soon as the
// file loads.
config.fileUrl = 'https://platform/viewFile?fileId=';

// The second distance can be checked by hand: at 60° north a degree of longitude is half as long
// as at the equator, so 2° there are about 111.3 km.
test.each<[unknown, unknown]>([
  [_.getDistance(25.04, 102.71, 25.04, 102.71), '0.0'],
  [_.getDistance(60, 100, 60, 102), '111.3'],
  [_.formatPrice(1234567.89), '1,234,567.89'],
  [_.formatPrice('-999'), '-999'],
  [_.formatPrice('1234.5678'), '1,234.5678'],
  [_.calculatJD(), '0.00'],
  [_.calculatJD('abc'), '0.00'],
  [_.calculatJD(50, 10), '5.00'],
  [_.clearNoNum('a1.2.3'), '1.23'],
  [_.clearNoNum('..5'), '5'],
  [_.clearNoNum('12.'), '12.'],
  [_.clearDotNumTo2('3.14159'), '3.14'],
  [_.clearDotNumTo2('007'), '0'],
  [_.clearDotNumTo2('31.45678', 3), '31.456'],
  [_.clearDotNumTo2('31'), '31'],
  [_.checkMobile('13800000001'), true],
  [_.checkMobile('12800000001'), false],
  [_.checkMobile('138000000011'), false],
  [_.arrayBuffer2Base64(new Uint8Array([137, 80, 78, 71])), 'data:image/png;base64,iVBORw=='],
  [_.ovImageUrl(''), ''],
  [_.ovImageUrl('F1'), 'https://platform/viewFile?fileId=F1'],
  [_.ovImageUrl('http://localhost:8080/a.png'), 'http://localhost:8080/a.png'],
])('the helper function in row %$ returns the expected value', (value, expected) => expect(value).toBe(expected));

// 1.005 becomes 1.00 because the nearest binary number lies slightly below 1.005, whereas 0.5 is
// exact and rounds up to 1. With 25 decimals the expected result has two. The tiny values are
// typical remainders of floating-point sums, and must not appear as "-0.00".
test.each([
  [1234.5, undefined, '1,234.50'],
  ['￥1,234,567', undefined, '1,234,567.00'],
  [999.999, undefined, '1,000.00'],
  [-1234, undefined, '-1,234.00'],
  [-123, undefined, '-123.00'],
  [1234.5, 0, '1,235'],
  [0.5, 0, '1'],
  [1.005, 2, '1.00'],
  [7, 25, '7.00'],
  [0.1, 4, '0.1000'],
  [5.68e-14, undefined, '0.00'],
  [-5.68e-14, undefined, '0.00'],
  [undefined, undefined, '0.00'],
])('formats the value %s as an amount', (value, decimals, text) => {
  expect(parseFormatNum(value, decimals)).toBe(text);
});

// The expected columns are the results of `cleanAmount`, `cleanNumber` and `cleanRequestedAmount`,
// in this order. They differ in the number of decimals kept ("12.3456") and in how they treat a
// leading zero or dot ("05", "0012.5", ".5").
test.each([
  ['12.3456', '12.34', '12.345', '12.34'],
  ['1,000元', '1000', '1000', '1000'],
  ['1..2', '1.2', '1.2', '1.2'],
  ['1.2.3', '1.23', '1.23', '1.23'],
  ['40.', '40.', '40.', '40.'],
  ['-3', '3', '3', '3'],
  ['0.5', '0.5', '0.5', '0.5'],
  ['00', '0', '0', '0'],
  ['007', '0', '0', '0'],
  ['05', '05', '05', '0'],
  ['0012.5', '0', '0', '0.5'],
  ['.5', '5', '5', ''],
])('cleans up the typed number "%s"', (input, ...expected) => {
  expect([cleanAmount(input), cleanNumber(input), cleanRequestedAmount(input)]).toEqual(expected);
});

// The four numbers are the total runs after calls at 0, 60 and 120 ms, and at 320 ms. With
// `throttle`, the call at 0 ms runs at 100, the call at 60 adds nothing, and the call at 120 leads
// to the second run.
test.each([
  ['each burst runs once, at its end', (run: () => void) => _.debounce(run, 100), [0, 0, 0, 1]],
  ['each burst runs once, at its start', (run: () => void) => _.debounce(run, 100, true), [1, 1, 1, 1]],
  ['calls run at a steady rate', (run: () => void) => _.throttle(run, 100), [0, 0, 1, 2]],
  ['the whole app shares one timer', (run: () => void) => () => _.debounce2(run, 100), [0, 0, 0, 1]],
])('limits how often a function runs: %s', (_name, limit, expected) => {
  jest.useFakeTimers();
  const run = jest.fn();
  const call = limit(run);
  // The delays are relative to the previous call. Each gap is shorter than the limit of 100 ms, so
  // all three calls belong to one burst.
  const counts = [0, 60, 60].map((delayMs) => {
    jest.advanceTimersByTime(delayMs);
    call();
    return run.mock.calls.length;
  });
  // Longer than the limit, so that a run that is still pending takes place before the last count.
  jest.advanceTimersByTime(200);
  expect([...counts, run.mock.calls.length]).toEqual(expected);
});

test.each(['android', 'ios', 'other'] as const)(
  'map links contain the encoded name and the coordinates (system: %s)',
  (system) => {
    // Unencoded, "&" would start a new query parameter and "#" would cut off the rest of the link.
    const name = '大理 & 洱海#1';
    for (const targetAppName of ['gaode', 'baidu']) {
      const { app, web } = createMapLinks({ lat: 25.6, lon: 100.2, name, targetAppName }, system);
      for (const link of [app, web].filter(Boolean)) {
        expect(link).toContain(encodeURIComponent(name));
        expect(link).not.toContain(name);
        // The map services differ in the order of latitude and longitude, so each accepted form is
        // spelled out.
        expect(link).toMatch(/25\.6,100\.2|100\.2,25\.6|dlon=100\.2&dlat=25\.6/);
        // Without this parameter, Baidu would read the numbers in its own coordinate system and
        // show the place somewhere else.
        if (targetAppName === 'baidu') expect(link).toContain('coord_type=gcj02');
      }
    }
  },
);

test.each([
  ['has been downloaded', 200, 'saved'],
  ['does not exist', 404, 'failed'],
  ['cannot be downloaded', new Error('offline'), 'failed'],
])('if a video %s, exactly one callback runs', async (_name, status, expected) => {
  // A list instead of a flag, so that a second call or a call of both callbacks fails the test
  // too.
  const calledCallbacks: string[] = [];
  mockHost({
    files: {
      download: async () => {
        // A 404 reply still resolves, like a real download, so the helper has to look at the
        // status; only the offline case rejects.
        if (status instanceof Error) throw status;
        return { status, path: 'file:///v.mp4' };
      },
    },
    album: { save: async () => {} },
  });
  await _.saveUrlImageOrVideoToPhotoAlbum({
    url: 'https://platform/v',
    fileName: 'v.mp4',
    success: () => calledCallbacks.push('saved'),
    error: () => calledCallbacks.push('failed'),
  });
  expect(calledCallbacks).toEqual([expected]);
});

test.each([
  [
    'also shows the number to a user with a mouse, because most computers have no dialler',
    false,
    ['联系电话：13800000003'],
  ],
  ['shows no message on a touch screen', true, []],
])('callPhone opens the dialler, and %s', async (_pointer, isTouchScreen, messages) => {
  globalThis.matchMedia = () => ({ matches: isTouchScreen }) as MediaQueryList;
  // A repeated `spyOn` returns the existing spy, so the calls from the previous row must be
  // cleared. The reset also drops the spy's result, which is why it is set again afterwards.
  const openURL = jest.spyOn(Linking, 'openURL').mockReset().mockResolvedValue(undefined);
  const shownMessages: string[] = [];
  mockHost({ WindowModule: { showWindow: ({ content }) => shownMessages.push(content) } });
  // An empty number must not open the dialler. Any message it caused would also show up in the
  // final comparison.
  await _.callPhone('');
  expect(openURL).not.toHaveBeenCalled();
  await _.callPhone('13800000003');
  expect([openURL.mock.calls, shownMessages]).toEqual([[['tel:13800000003']], messages]);
  Reflect.deleteProperty(globalThis, 'matchMedia');
});
