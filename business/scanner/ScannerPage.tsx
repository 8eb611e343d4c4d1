/*
 * Links the native scanner view to its caller. Results come in as host events and go to `onScan`
 * under the page lock, while commands go out through the view's ref. Mounting sends the start
 * commands and unmounting the stop commands, so scanning is tied to the page's lifetime.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import { QRCodeScan, type QRCodeScanHandle } from '@/app/host/views';
import { goBack, withPageLock } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, LightContentStatusBar, Text } from '@/common';

type ScannerPageProps = {
  onScan: (text: string) => unknown;
  /** Says what the scanned code is for, in the lower part of the camera's picture. */
  caption?: string;
};

/** A page with the scanner, which passes the scanned text to `onScan`. */
export function ScannerPage({ onScan, caption }: ScannerPageProps) {
  const scannerRef = useRef<QRCodeScanHandle>(null);
  useNativeEventEmitter('onScanFinishBlock', (text) => void withPageLock(() => onScan(text)));
  useNativeEventEmitter('PAGE_CONTROL_QRCODE', (value) => {
    // Any value other than 1 is ignored and leaves the page open.
    if (value === 1) goBack();
  });
  useEffect(() => {
    // Keep the handle in a variable for the cleanup below. React sets the ref to null when the
    // page unmounts, before that cleanup runs, so reading the ref there would silently skip the
    // stop commands.
    const scanner = scannerRef.current;
    (['onCreate', 'startScan', 'startAnnimation'] as const).forEach((name) => scanner?.nativeMethod(name)); // sic
    // Scanning and its animation are stopped first, because `onDestroy` has to come last.
    return () => (['stopScan', 'stopAnnimation', 'onDestroy'] as const).forEach((name) => scanner?.nativeMethod(name));
  }, []);

  return (
    <View style={styles.page}>
      <LightContentStatusBar />
      <EdgeToEdge>
        <QRCodeScan ref={scannerRef} torchMode={false} style={styles.scanner} />
      </EdgeToEdge>
      {caption ? (
        <View pointerEvents="none" style={styles.captionRow}>
          <Text style={styles.caption}>{caption}</Text>
        </View>
      ) : null}
      <BackImageOn icon="white" style={styles.back} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scanner: { flex: 1, backgroundColor: '#000' },
  captionRow: { position: 'absolute', right: px2dp(32), bottom: px2dp(64), left: px2dp(32), alignItems: 'center' },
  // The camera may show something as bright as the text.
  caption: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(12),
    borderRadius: px2dp(16),
    overflow: 'hidden',
    fontSize: px2dp(40),
    lineHeight: px2dp(56),
    fontWeight: 'bold',
    color: Colors.fill1,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  back: { position: 'absolute', top: 0, left: 0 },
});
