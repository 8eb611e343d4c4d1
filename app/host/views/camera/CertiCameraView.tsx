import type { CameraView } from 'expo-camera';
import { useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path, Rect } from 'react-native-svg';

import { Colors } from '@/app/theme';

import { Label } from '../../dialogs/Label';
import { sendHostEvent } from '../../events';
import type { CertiCameraProps } from '../types';

import { CameraButton, ShutterButton } from './buttons';
import { CameraPreview } from './CameraPreview';
import { capturePhoto, type Photo } from './capturePhoto';
import { PhotoResizer } from './PhotoResizer';

// Licences are 88 by 60 millimetres. Other documents can be any size, so they get a taller frame.
const subjects: Record<string, { name?: string; ratio: number; hasPortrait?: boolean }> = {
  jsz: { name: '驾驶证主页', ratio: 88 / 60, hasPortrait: true },
  xsz: { name: '行驶证主页', ratio: 88 / 60 },
  default: { name: '证件', ratio: 3 / 4 },
  // A part of the truck. Without a `name`, the title is 请按照示例拍摄: the user has just seen an example picture.
  truck: { ratio: 3 / 4 },
};

/** Takes a photo of a document, or of a part of a truck, that the user places inside a frame. */
export function CertiCameraView({ style, cameraType = 'default' }: CertiCameraProps) {
  const cameraRef = useRef<CameraView>(null);
  const pageRef = useRef<View>(null);
  /** Whether the camera is open. Until it is, no photo can be taken. */
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);
  /** An iPhone's original photo, while `PhotoResizer` converts it to a smaller, upright one. */
  const [originalPhoto, setOriginalPhoto] = useState<Photo>();
  const { top, bottom } = useSafeAreaInsets();
  const subject = subjects[cameraType] ?? subjects.default;

  async function takePhoto() {
    setBusy(true);
    const photo = await capturePhoto(cameraRef.current, pageRef);
    if (photo && Platform.OS === 'ios') setOriginalPhoto(photo);
    else finishPhoto(photo?.path);
  }
  function finishPhoto(filePath?: string) {
    setOriginalPhoto(undefined);
    setBusy(false);
    if (filePath) sendHostEvent('CAMERA_RESULT', { filePath });
  }

  return (
    <View ref={pageRef} style={[styles.page, style]}>
      <View style={styles.preview}>
        <CameraPreview ref={cameraRef} onCameraReady={() => setOpen(true)} onCameraStop={() => setOpen(false)}>
          <View style={[styles.overlay, { paddingTop: top + 20 }]} pointerEvents="none">
            <Label style={styles.title}>{subject.name ? `请将${subject.name}放入框内` : '请按照示例拍摄'}</Label>
            <View style={[styles.frame, { aspectRatio: subject.ratio }]}>
              <Frame ratio={subject.ratio} hasPortrait={subject.hasPortrait} isLicence={subject.ratio > 1} />
            </View>
            <Label
              style={styles.hint}
            >{`${subject.name ? '四角对齐，文字清晰' : '拍摄完整，画面清晰'}，避免反光`}</Label>
          </View>
        </CameraPreview>
        {originalPhoto && <PhotoResizer photo={originalPhoto} onDone={finishPhoto} />}
      </View>
      <View style={[styles.buttons, { paddingBottom: bottom + 28 }]}>
        <CameraButton icon="close" text="关闭" onPress={() => sendHostEvent('EXIT_CAMERA')} />
        <ShutterButton disabled={!isOpen || isBusy} onPress={takePhoto} />
        <View style={styles.spacer} />
      </View>
    </View>
  );
}

/** Shows the corners of the frame. For a licence, it also outlines the title, the lines and the portrait. */
function Frame({
  ratio,
  isLicence,
  hasPortrait = false,
}: {
  ratio: number;
  isLicence: boolean;
  hasPortrait?: boolean;
}) {
  const [width, height] = [300, 300 / ratio];
  const getCornerPath = (x: number, y: number, directionX: number, directionY: number) =>
    `M${x} ${y + 28 * directionY} V${y + 10 * directionY} Q${x} ${y} ${x + 10 * directionX} ${y} H${x + 28 * directionX}`;
  const [start, right, bottom] = [3, width - 3, height - 3];
  const cornerPathData =
    getCornerPath(start, start, 1, 1) +
    getCornerPath(right, start, -1, 1) +
    getCornerPath(start, bottom, 1, -1) +
    getCornerPath(right, bottom, -1, -1);
  const outlineProps = { stroke: '#fff', strokeOpacity: 0.6, strokeWidth: 1.5, strokeDasharray: '5 4', fill: 'none' };
  const lineEnd = hasPortrait ? 190 : 270;
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
      <Rect x={3} y={3} width={width - 6} height={height - 6} rx={10} stroke="#fff" strokeOpacity={0.45} fill="none" />
      <Path d={cornerPathData} stroke={Colors.primary4} strokeWidth={5} strokeLinecap="round" fill="none" />
      {isLicence && <Rect x={60} y={20} width={180} height={16} rx={4} {...outlineProps} />}
      {isLicence && <Path d={`M30 62 H270 M30 90 H${lineEnd} M30 118 H${lineEnd}`} {...outlineProps} />}
      {isLicence && <Rect x={30} y={138} width={46} height={46} rx={4} {...outlineProps} />}
      {hasPortrait && <Rect x={208} y={84} width={64} height={84} rx={4} {...outlineProps} />}
      {hasPortrait && (
        <Path d="M226 116 a14 14 0 1 0 28 0 a14 14 0 1 0 -28 0 M216 162 a24 24 0 0 1 48 0" {...outlineProps} />
      )}
    </Svg>
  );
}

// The text is white and needs a dark background, because there may be a white document behind it.
const textBackground = {
  paddingHorizontal: 14,
  paddingVertical: 6,
  borderRadius: 16,
  overflow: 'hidden',
  color: Colors.fill1,
  backgroundColor: 'rgba(17, 17, 17, 0.55)',
} as const;

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: '#111' },
  preview: { flex: 1 },
  overlay: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18 },
  title: { ...textBackground, fontSize: 18, fontWeight: '600' },
  frame: { width: '90%', maxHeight: '76%' },
  hint: { ...textBackground, fontSize: 14 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', paddingTop: 20 },
  spacer: { width: 72 },
});
