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
const kinds: Record<string, { name?: string; ratio: number; photo?: boolean }> = {
  jsz: { name: '驾驶证正页', ratio: 88 / 60, photo: true },
  xsz: { name: '行驶证正页', ratio: 88 / 60 },
  default: { name: '证件', ratio: 3 / 4 },
  // A part of the truck. Without a `name`, the title is 请按照示例拍摄: the user has just seen an example picture.
  truck: { ratio: 3 / 4 },
};

/** Takes a photo of a document that the user places inside a frame. */
export function CertiCameraView({ style, cameraType = 'default' }: CertiCameraProps) {
  const camera = useRef<CameraView>(null);
  const page = useRef<View>(null);
  /** Whether the camera is open. Until it is, no photo can be taken. */
  const [isOpen, setOpen] = useState(false);
  const [isBusy, setBusy] = useState(false);
  /** An iPhone's original photo, while `PhotoResizer` converts it to a smaller, upright one. */
  const [raw, setRaw] = useState<Photo>();
  const { top, bottom } = useSafeAreaInsets();
  const kind = kinds[cameraType] ?? kinds.default;

  async function takePhoto() {
    setBusy(true);
    const photo = await capturePhoto(camera.current, page);
    if (photo && Platform.OS === 'ios') setRaw(photo);
    else end(photo?.path);
  }
  function end(filePath?: string) {
    setRaw(undefined);
    setBusy(false);
    if (filePath) sendHostEvent('CAMERA_RESULT', { filePath });
  }

  return (
    <View ref={page} style={[styles.page, style]}>
      <View style={styles.view}>
        <CameraPreview ref={camera} onCameraReady={() => setOpen(true)} onCameraStop={() => setOpen(false)}>
          <View style={[styles.middle, { paddingTop: top + 20 }]} pointerEvents="none">
            <Label style={styles.title}>{kind.name ? `请将${kind.name}放入框内` : '请按照示例拍摄'}</Label>
            <View style={[styles.frame, { aspectRatio: kind.ratio }]}>
              <Frame ratio={kind.ratio} withPhoto={kind.photo} isCard={kind.ratio > 1} />
            </View>
            <Label style={styles.hint}>{`${kind.name ? '四角对齐，文字清晰' : '拍摄完整，画面清晰'}，避免反光`}</Label>
          </View>
        </CameraPreview>
        {raw && <PhotoResizer photo={raw} onDone={end} />}
      </View>
      <View style={[styles.keys, { paddingBottom: bottom + 28 }]}>
        <CameraButton icon="close" text="关闭" onPress={() => sendHostEvent('EXIT_CAMERA')} />
        <ShutterButton busy={!isOpen || isBusy} onPress={takePhoto} />
        <View style={styles.balance} />
      </View>
    </View>
  );
}

/** Shows the corners of the frame. For a licence, it also outlines the title, the lines and the portrait. */
function Frame({ ratio, isCard, withPhoto = false }: { ratio: number; isCard: boolean; withPhoto?: boolean }) {
  const [width, height] = [300, 300 / ratio];
  const corner = (x: number, y: number, right: number, down: number) =>
    `M${x} ${y + 28 * down} V${y + 10 * down} Q${x} ${y} ${x + 10 * right} ${y} H${x + 28 * right}`;
  const [near, far, low] = [3, width - 3, height - 3];
  const corners =
    corner(near, near, 1, 1) + corner(far, near, -1, 1) + corner(near, low, 1, -1) + corner(far, low, -1, -1);
  const faint = { stroke: '#fff', strokeOpacity: 0.6, strokeWidth: 1.5, strokeDasharray: '5 4', fill: 'none' };
  const lineEnd = withPhoto ? 190 : 270;
  return (
    <Svg width="100%" height="100%" viewBox={`0 0 ${width} ${height}`}>
      <Rect x={3} y={3} width={width - 6} height={height - 6} rx={10} stroke="#fff" strokeOpacity={0.45} fill="none" />
      <Path d={corners} stroke={Colors.primary4} strokeWidth={5} strokeLinecap="round" fill="none" />
      {isCard && <Rect x={60} y={20} width={180} height={16} rx={4} {...faint} />}
      {isCard && <Path d={`M30 62 H270 M30 90 H${lineEnd} M30 118 H${lineEnd}`} {...faint} />}
      {isCard && <Rect x={30} y={138} width={46} height={46} rx={4} {...faint} />}
      {withPhoto && <Rect x={208} y={84} width={64} height={84} rx={4} {...faint} />}
      {withPhoto && <Path d="M226 116 a14 14 0 1 0 28 0 a14 14 0 1 0 -28 0 M216 162 a24 24 0 0 1 48 0" {...faint} />}
    </Svg>
  );
}

// The text is white and needs a dark background, because there may be a white document behind it.
const chip = {
  paddingHorizontal: 14,
  paddingVertical: 6,
  borderRadius: 16,
  overflow: 'hidden',
  color: Colors.fill1,
  backgroundColor: 'rgba(17, 17, 17, 0.55)',
} as const;

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: '#111' },
  view: { flex: 1 },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 18 },
  title: { ...chip, fontSize: 18, fontWeight: '600' },
  frame: { width: '90%', maxHeight: '76%' },
  hint: { ...chip, fontSize: 14 },
  keys: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', paddingTop: 20 },
  balance: { width: 72 },
});
