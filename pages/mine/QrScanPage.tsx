/*
 * Reads a QR code in one of two ways, both of which end in `returnText`. The native scanner
 * reports its text through an event, while a picture from the album goes through `scanPicture`
 * first. The opener gets the text as the device event `getScanContent`, so it must be listening
 * for that event while this page is open.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule, useNativeEventEmitter } from '@/app/host';
import { type QRCodeScanHandle, readQrCode } from '@/app/host/views';
import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, EdgeToEdge, LightContentStatusBar, QRCodeScan, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * `isActive` only changes the colour of the circle, and is left out for tools that can't be
 * switched on.
 */
type ToolProps = { icon: PictureName; label: string; isActive?: boolean; onPress: () => unknown };

const Tool = ({ icon, label, isActive = false, onPress }: ToolProps) => (
  <Touchable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={styles.tool}>
    <View style={[styles.circle, isActive && styles.activeCircle]}>
      <Picture name={icon} size={px2dp(48)} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Touchable>
);

/**
 * Sends the text before going back, so the opener is notified before this page starts to close.
 */
function returnText(text: string) {
  sendDeviceEvent('getScanContent', text);
  goBack();
}

/**
 * A picture without a readable code leaves the page open after the tip, so the user can choose
 * another one or go on scanning.
 */
async function scanPicture(path: string) {
  const text = await readQrCode(path);
  if (text) returnText(text);
  else tip('未识别到二维码');
}

/**
 * Scans a code, and returns it to the page that opened the scanner. The user can turn on the torch, or choose a picture
 * from the photo library.
 */
export function QrScanPage() {
  // Passed to the scanner as a prop, so the torch follows each render and needs no native command.
  const [isTorchOn, setIsTorchOn] = useState(false);
  const scannerRef = useRef<QRCodeScanHandle>(null);
  useNativeEventEmitter('onScanFinishBlock', returnText);
  // Scanning doesn't depend on a prop here: the commands are sent once, after the first render,
  // when the ref holds the native view. `startScan` goes first, then the animation.
  useEffect(() => {
    const scanner = scannerRef.current;
    for (const command of ['startScan', 'startAnnimation'] as const) scanner?.nativeMethod(command); // sic
  }, []);

  return (
    <View style={styles.page}>
      <LightContentStatusBar />
      <EdgeToEdge>
        <QRCodeScan ref={scannerRef} torchMode={isTorchOn} style={styles.scanner} />
      </EdgeToEdge>
      <View style={styles.header}>
        <Text style={styles.title}>扫一扫</Text>
        <BackImageOn icon="white" style={styles.backButton} />
      </View>
      <View style={styles.tools}>
        <Tool icon="iconAlbumWhite" label="相册" onPress={() => DataModule.chooseImage(scanPicture, 'album')} />
        <Tool icon="iconLightWhite" label="手电筒" isActive={isTorchOn} onPress={() => setIsTorchOn(!isTorchOn)} />
      </View>
    </View>
  );
}

/**
 * The header and the tools are positioned absolutely, so they lie over the scanner, which fills
 * the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  scanner: { flex: 1, backgroundColor: Colors.text6 },
  header: { position: 'absolute', top: 0, left: 0, right: 0, height: px2dp(88), justifyContent: 'center' },
  title: { fontSize: px2dp(36), textAlign: 'center', color: Colors.text1 },
  backButton: { position: 'absolute', left: 0, width: px2dp(120) },
  tools: {
    position: 'absolute',
    bottom: px2dp(200),
    left: px2dp(118),
    right: px2dp(118),
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  tool: { width: px2dp(150), alignItems: 'center' },
  circle: {
    width: px2dp(90),
    height: px2dp(90),
    borderRadius: px2dp(45),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  activeCircle: { backgroundColor: Colors.primary4 },
  label: { marginTop: px2dp(12), fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text1 },
});
