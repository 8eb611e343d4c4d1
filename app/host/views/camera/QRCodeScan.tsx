/*
 * Shows the camera with a square frame and reports a scanned QR code to the host. Commands from
 * the host switch scanning and the moving line on and off, independently of each other. The camera
 * itself runs all the time, and codes that it reports while scanning is off are dropped. If the
 * camera permission is denied, the user gets a message and the host an event.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { tip } from '../../connect';
import { getMissingPermissionText } from '../../device/permissions';
import { Label } from '../../dialogs/Label';
import { sendHostEvent } from '../../events';
import type { QRCodeScanProps } from '../types';
import { type CommandProps, useCommands } from '../useCommands';

import { CameraPreview } from './CameraPreview';
import { useIsQrReaderReady } from './useIsQrReaderReady';

/**
 * Shared by the frame and by the path of the scan line, so both change together.
 */
const frameSize = 250;

/** Reads one QR code after each "startScan". */
export function QRCodeScan({ style, torchMode = false, ...commandProps }: QRCodeScanProps & CommandProps) {
  // A ref, because a new value has to count for the very next report, without waiting for a
  // render. Nothing on the screen depends on it.
  const isScanningRef = useRef(false);
  const [isAnimating, setAnimating] = useState(false);
  const isReady = useIsQrReaderReady();

  useCommands(commandProps, ({ name }) => {
    if (name === 'startScan') isScanningRef.current = true;
    if (name === 'stopScan') isScanningRef.current = false;
    if (name === 'startAnnimation') setAnimating(true); // sic
    if (name === 'stopAnnimation') setAnimating(false); // sic
  });

  /** The camera keeps reporting the same code, but only the first report counts. */
  function handleCode(text: string) {
    // An empty text does not use up the scan: the flag stays set, and the next report can still
    // count.
    if (!isScanningRef.current || !text) return;
    // Cleared before the event is sent. If the camera reports the same code three times after one
    // `startScan`, the first report sends the event and the other two stop at the check above.
    isScanningRef.current = false;
    sendHostEvent('onScanFinishBlock', text);
  }

  function handlePermissionDenied() {
    tip(getMissingPermissionText('相机'));
    sendHostEvent('PAGE_CONTROL_QRCODE', 1);
  }

  // Until the reader is ready, the camera gets no scan handler. A `startScan` that arrives earlier
  // is kept in the ref and takes effect once the handler is there.
  return (
    <View style={[styles.view, style]}>
      <CameraPreview
        enableTorch={torchMode}
        barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
        onBarcodeScanned={isReady ? ({ data }) => handleCode(data) : undefined}
        onPermissionDenied={handlePermissionDenied}
      >
        <View style={styles.overlay} pointerEvents="none">
          <View style={styles.topShade} />
          <View style={styles.row}>
            <View style={styles.sideShade} />
            <View style={styles.frame}>
              {[styles.topLeft, styles.topRight, styles.bottomLeft, styles.bottomRight].map((corner, index) => (
                <View key={index} style={[styles.corner, corner]} />
              ))}
              {isAnimating && <ScanLine />}
            </View>
            <View style={styles.sideShade} />
          </View>
          <View style={styles.bottomShade}>
            <Label style={styles.hint}>将二维码放入框内，即可自动扫描</Label>
          </View>
        </View>
      </CameraPreview>
    </View>
  );
}

/** The line that moves down the frame while the view is looking for a code. */
function ScanLine() {
  // The state initializer creates the value once, so a new render does not send the line back to
  // the top.
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = {
      toValue: 1,
      duration: 2200,
      easing: Easing.inOut(Easing.quad),
      useNativeDriver: Platform.OS !== 'web',
    };
    const loop = Animated.loop(Animated.timing(progress, animation));
    loop.start();
    // Without this, the endless loop would go on after `stopAnnimation` has removed the line.
    return () => loop.stop();
  }, [progress]);
  // The line travels from 8 to 240 within the frame of 250. It is 2 high, so it ends at 242 and
  // keeps a distance of 8 from both edges.
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [8, frameSize - 10] });
  return <Animated.View style={[styles.scanLine, { transform: [{ translateY }] }]} />;
}

const shadeColor = 'rgba(17, 17, 17, 0.5)';
/**
 * The shades surround the frame and leave its inside clear. The space above and below is shared 2
 * to 3, which puts the frame a little above the middle and leaves room for the hint.
 */
const styles = StyleSheet.create({
  view: { overflow: 'hidden', backgroundColor: '#111' },
  overlay: StyleSheet.absoluteFill,
  topShade: { flex: 2, backgroundColor: shadeColor },
  row: { flexDirection: 'row' },
  sideShade: { flex: 1, backgroundColor: shadeColor },
  bottomShade: { flex: 3, alignItems: 'center', paddingTop: 28, backgroundColor: shadeColor },
  frame: { width: frameSize, height: frameSize },
  corner: { position: 'absolute', width: 26, height: 26, borderColor: Colors.primary4 },
  topLeft: { left: 0, top: 0, borderLeftWidth: 4, borderTopWidth: 4 },
  topRight: { right: 0, top: 0, borderRightWidth: 4, borderTopWidth: 4 },
  bottomLeft: { left: 0, bottom: 0, borderLeftWidth: 4, borderBottomWidth: 4 },
  bottomRight: { right: 0, bottom: 0, borderRightWidth: 4, borderBottomWidth: 4 },
  scanLine: { marginHorizontal: 10, height: 2, borderRadius: 1, backgroundColor: Colors.primary4 },
  hint: { fontSize: 14, color: Colors.fill1 },
});
