import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import { QRCodeScan, type QRCodeScanHandle } from '@/app/host/views';
import { goBack, withPageLock } from '@/app/navigation';
import { BackImageOn, EdgeToEdge, LightContentStatusBar } from '@/common';

/** A page with the scanner, which passes the scanned text to `onScan`. */
export function ScannerPage({ onScan }: { onScan: (text: string) => unknown }) {
  const scannerRef = useRef<QRCodeScanHandle>(null);
  useNativeEventEmitter('onScanFinishBlock', (text) => void withPageLock(() => onScan(text)));
  useNativeEventEmitter('PAGE_CONTROL_QRCODE', (value) => {
    if (value === 1) goBack();
  });
  useEffect(() => {
    const scanner = scannerRef.current;
    (['onCreate', 'startScan', 'startAnnimation'] as const).forEach((name) => scanner?.nativeMethod(name)); // sic
    return () => (['stopScan', 'stopAnnimation', 'onDestroy'] as const).forEach((name) => scanner?.nativeMethod(name));
  }, []);

  return (
    <View style={styles.page}>
      <LightContentStatusBar />
      <EdgeToEdge>
        <QRCodeScan ref={scannerRef} torchMode={false} style={styles.scanner} />
      </EdgeToEdge>
      <BackImageOn icon="white" style={styles.back} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scanner: { flex: 1, backgroundColor: '#000' },
  back: { position: 'absolute', top: 0, left: 0 },
});
