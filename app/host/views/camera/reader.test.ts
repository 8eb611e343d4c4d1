import { act, renderHook } from '@testing-library/react';

import { useReader } from './reader';

jest.mock('zxing-wasm/reader/zxing_reader.wasm', () => 1);

const browser = globalThis as { BarcodeDetector?: object };

test.each<[what: string, isKept: boolean, getSupportedFormats?: () => Promise<string[]>]>([
  ['reads QR codes is used', true, async () => ['ean_13', 'qr_code']],
  ['reads only other codes is replaced', false, async () => ['ean_13']],
  ["can't list its formats is replaced", false, undefined],
  ['fails is replaced', false, () => Promise.reject(new Error())],
  ['never replies is replaced', false, () => new Promise(() => {})],
])("a browser's own code reader that %s", async (_, isKept, getSupportedFormats) => {
  jest.useFakeTimers();
  const own = (browser.BarcodeDetector = { getSupportedFormats });
  const { result } = renderHook(useReader);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current).toBe(true);
  expect(browser.BarcodeDetector === own).toBe(isKept);
});
