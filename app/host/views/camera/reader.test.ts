/*
 * Checks whether a browser's own `BarcodeDetector` is still in place once the hook reports that
 * codes can be read. Each case installs a fake reader before the hook is rendered.
 */
import { act, renderHook } from '@testing-library/react';

import { useReader } from './reader';

jest.mock('zxing-wasm/reader/zxing_reader.wasm', () => 1);

const browser = globalThis as { BarcodeDetector?: object };

test.each<[what: string, isKept: boolean, getSupportedFormats?: () => Promise<string[]>]>([
  ['supports them', true, async () => ['ean_13', 'qr_code']],
  ['only supports other codes', false, async () => ['ean_13']],
  ["can't list its formats", false, undefined],
  ['fails', false, () => Promise.reject(new Error())],
  ['never replies', false, () => new Promise(() => {})],
])(
  "replaces a browser's own code reader unless it can read QR codes: the reader %s",
  async (_, isKept, getSupportedFormats) => {
    jest.useFakeTimers();
    const own = (browser.BarcodeDetector = { getSupportedFormats });
    const { result } = renderHook(useReader);
    // Moves the fake clock and lets pending promises continue, so the reader that never replies
    // needs no real waiting.
    await act(() => jest.advanceTimersByTimeAsync(2000));
    expect(result.current).toBe(true);
    expect(browser.BarcodeDetector === own).toBe(isKept);
  },
);
