import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';

import { tip } from '../../connect';
import { withTimeout } from '../../withTimeout';

async function prepareReader() {
  // The browsers of some chat apps and phone makers have a reader that supports no formats or never replies.
  const supportedFormatsPromise = withTimeout(2000, async () => BarcodeDetector.getSupportedFormats());
  if (await supportedFormatsPromise.then((formats) => formats.includes('qr_code')).catch(() => false)) return;
  const [{ BarcodeDetector: BarcodeReader, setZXingModuleOverrides }, { default: wasmModule }] = await Promise.all([
    import('barcode-detector'),
    import('./readerProgram'),
  ]);
  // By default, the reader would load its WebAssembly file from a server abroad.
  setZXingModuleOverrides({ locateFile: () => Asset.fromModule(wasmModule).uri });
  globalThis.BarcodeDetector = BarcodeReader;
}

/** Whether QR codes can be read yet. Many browsers can't read them, so the app loads a reader from its own server. */
export function useIsQrReaderReady() {
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    prepareReader().then(
      () => setReady(true),
      () => tip('扫码功能加载失败，请检查网络'),
    );
  }, []);
  return isReady;
}
