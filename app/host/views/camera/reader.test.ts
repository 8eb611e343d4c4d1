import { act, renderHook } from '@testing-library/react';

import { useReader } from './reader';

jest.mock('zxing-wasm/reader/zxing_reader.wasm', () => 1);

const browser = globalThis as { BarcodeDetector?: object };

test.each<[what: string, isKept: boolean, getSupportedFormats?: () => Promise<string[]>]>([
  ['reads such codes', true, async () => ['ean_13', 'qr_code']],
  ['reads others', false, async () => ['ean_13']],
  ['cannot say so', false, undefined],
  ['fails', false, () => Promise.reject(new Error())],
  ['never answers', false, () => new Promise(() => {})],
])("a browser's own reader that %s", async (_, isKept, getSupportedFormats) => {
  jest.useFakeTimers();
  const own = (browser.BarcodeDetector = { getSupportedFormats });
  const { result } = renderHook(useReader);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current).toBe(true);
  expect(browser.BarcodeDetector === own).toBe(isKept);
});
