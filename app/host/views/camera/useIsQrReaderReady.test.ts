/*
 * Checks which `BarcodeDetector` is installed once the hook reports that it is ready. Each case
 * puts a fake reader in the global scope, renders the hook and lets its time limit pass.
 */
import { act, renderHook } from '@testing-library/react';

import { useIsQrReaderReady } from './useIsQrReaderReady';

jest.mock('zxing-wasm/reader/zxing_reader.wasm', () => 1);

const browser = globalThis as { BarcodeDetector?: object };

test.each<[what: string, isKept: boolean, getSupportedFormats?: () => Promise<string[]>]>([
  ['is kept if it can read QR codes', true, async () => ['ean_13', 'qr_code']],
  ['is replaced if it can only read other codes', false, async () => ['ean_13']],
  ["is replaced if it can't list its formats", false, undefined],
  ['is replaced if it fails', false, () => Promise.reject(new Error())],
  ['is replaced if it never replies', false, () => new Promise(() => {})],
])("a browser's own code reader %s", async (_, isKept, getSupportedFormats) => {
  jest.useFakeTimers();
  const ownReader = (browser.BarcodeDetector = { getSupportedFormats });
  const { result } = renderHook(useIsQrReaderReady);
  // Reaches the limit of 2000 ms in `prepareReader`, without which the reader that never replies
  // would keep the hook waiting.
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(result.current).toBe(true);
  expect(browser.BarcodeDetector === ownReader).toBe(isKept);
});
