import type { CameraView } from 'expo-camera';
import { useEffect, useRef, useState } from 'react';
import { Image, Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { captureView, prepareCapture } from '../../device/capture';
import { files } from '../../device/files';
import { photoQuality } from '../../device/photoQuality';
import { showDialog } from '../../dialogs/dialogs';
import { Label } from '../../dialogs/Label';
import { type HostEvents, sendHostEvent } from '../../events';
import { ignoreEarlyTaps } from '../../ignoreEarlyTaps';
import type { CurrentPosition } from '../../modules/MapModule';
import type { WatermarkCameraProps } from '../types';
import { type CommandProps, useCommands } from '../useCommands';

import { ButtonIcon, CameraButton, ShutterButton } from './buttons';
import { CameraPreview } from './CameraPreview';
import { capturePhoto, isLandscape, type Photo, showPhotoFailure } from './capturePhoto';
import { PlateSheet } from './PlateSheet';
import { usePhotoInProgress } from './usePhotoInProgress';
import { usePosition } from './usePosition';
import { Watermark, type WatermarkFields } from './Watermark';

type Origin = HostEvents['waterHistory']['pageType'];

function parse<Value>(json: unknown, otherwise: Value): Value {
  try {
    return (JSON.parse(String(json)) as Value | null) ?? otherwise;
  } catch {
    return otherwise;
  }
}

function useClock() {
  const [time, setTime] = useState(() => Date.now());
  useEffect(() => {
    const timer = setInterval(() => setTime(Date.now()), 1000);
    return () => clearInterval(timer);
  }, []);
  return time;
}

/**
 * For photos that were taken sideways, swaps the width and height of the view that shows the photo and its watermark.
 * The view then extends beyond the screen, but is captured completely.
 */
const turned = ({ width, height }: { width: number; height: number }) => ({
  left: (width - height) / 2,
  top: (height - width) / 2,
  width: height,
  height: width,
});

/** Takes photos with a watermark that shows their time, place and vehicle. */
export function WatermarkCameraView({ style, ...commands }: WatermarkCameraProps & CommandProps) {
  const camera = useRef<CameraView>(null);
  const sheet = useRef<View>(null);
  const [room, setRoom] = useState({ width: 0, height: 0 });
  const { top, bottom } = useSafeAreaInsets();
  const [pageType, setPageType] = useState<Origin>({});
  const [plates, setPlates] = useState<string[]>([]);
  const [carNo, setCarNo] = useState('');
  const [hasHistory, setHasHistory] = useState(true);
  const [isOpen, setOpen] = useState(false);
  /** Tracks the photo that is being taken, until it has its watermark. */
  const taking = usePhotoInProgress();
  /** `raw` is the photo that is getting its watermark. `last` is the newest photo that already has one. */
  const [raw, setRaw] = useState<WatermarkFields & Photo & { position: CurrentPosition }>();
  const [last, setLast] = useState<WatermarkFields & { path: string }>();
  const { positionAt, positionHint } = usePosition();
  const time = useClock();
  useEffect(() => void prepareCapture(), []);

  useCommands(commands, ({ name, argument }) => {
    if (name === 'pageType') setPageType(parse<Origin>(argument, {}));
    if (name === 'dissmissHistoryBtn') setHasHistory(false); // sic
    if (name === 'carList') {
      const list = parse<{ carNo: string }[]>(argument, []).map((car) => car.carNo);
      setPlates(list);
      setCarNo(list[0] ?? '');
    }
  });

  function stampAt(moment: number) {
    const position = positionAt(moment);
    return { time: moment, address: position.addressDetail ?? '', carNo, position };
  }

  async function takePhoto() {
    taking.begin();
    const photo = await capturePhoto(camera.current, sheet);
    if (photo) setRaw({ ...photo, ...stampAt(Date.now()) });
    else taking.end(false);
  }

  /** Captures the photo and its watermark as they are shown on the screen. */
  async function stamp() {
    if (!raw) return;
    try {
      const filePath = await captureView(sheet, { format: 'jpg', quality: photoQuality.captured });
      const { latitude, longitude } = raw.position;
      const seconds = String(Math.floor(raw.time / 1000));
      setLast({ ...raw, path: filePath });
      sendHostEvent('TAKE_WATER_CAMERA', {
        filePath,
        lat: latitude,
        lng: longitude,
        time: seconds,
        address: raw.address,
        carNum: raw.carNo,
      });
      endStamping(true);
    } catch {
      endStamping(false);
    }
  }

  function endStamping(isTaken: boolean) {
    if (!isTaken) showPhotoFailure();
    if (raw) files.deleteTemporary(raw.path).catch(() => undefined);
    setRaw(undefined);
    taking.end(isTaken);
  }

  async function choose() {
    const plate = await showDialog<string>((answer) => (
      <PlateSheet plates={plates} selected={carNo} onClose={answer} />
    ));
    if (!plate) return;
    setCarNo(plate);
    sendHostEvent('WATER_CAR_NO', { carNo: plate });
  }

  function use({ time: taken, address: place }: WatermarkFields) {
    sendHostEvent('USER_WATER_CAMERA', { pageType, time: String(Math.floor(taken / 1000)), address: place });
  }

  return (
    <View style={[styles.page, style]}>
      <View style={styles.view} onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout)}>
        <CameraPreview ref={camera} onCameraReady={() => setOpen(true)} onCameraStop={() => setOpen(false)} />
        <View
          ref={sheet}
          collapsable={false}
          style={[styles.sheet, raw && isLandscape(raw) !== isLandscape(room) && turned(room)]}
        >
          {raw && (
            <Image
              source={{ uri: raw.path }}
              style={StyleSheet.absoluteFill}
              resizeMode="cover"
              // Android reports a picture as loaded when it starts to show it. With a fade-in, the captured photo would
              // still be black.
              fadeDuration={0}
              onLoad={stamp}
              onError={() => endStamping(false)}
            />
          )}
          <Watermark {...(raw ?? { ...stampAt(time), positionHint })} />
        </View>
        {plates.length > 0 && (
          <Pressable style={[styles.plate, { top: top + 12 }]} onPress={ignoreEarlyTaps(choose)}>
            <Label style={styles.light}>{carNo}</Label>
            {plates.length > 1 && <ButtonIcon name="down" size={18} />}
          </Pressable>
        )}
      </View>
      {last && (
        <View style={styles.taken}>
          <Image source={{ uri: last.path }} style={styles.thumbnail} />
          <Label style={[styles.light, styles.grow]}>已拍摄</Label>
          {pageType.routerFrom !== undefined && (
            <Pressable
              style={[styles.use, taking.isBusy && styles.dimmed]}
              onPress={() => use(last)}
              // Disabled while the next photo is being taken: the user may want to use the new photo, but this button
              // would use the previous one.
              disabled={taking.isBusy}
              accessibilityRole="button"
            >
              <Label style={styles.light}>使用照片</Label>
            </Pressable>
          )}
        </View>
      )}
      <View style={[styles.keys, { paddingBottom: bottom + 20 }]}>
        {hasHistory ? (
          <CameraButton
            icon="album"
            text="历史相册"
            onPress={() => taking.leave(() => sendHostEvent('waterHistory', { pageType }))}
          />
        ) : (
          <View style={styles.balance} />
        )}
        <ShutterButton busy={!isOpen || taking.isBusy} onPress={takePhoto} />
        <CameraButton
          icon={pageType.routerFrom === undefined ? 'close' : 'done'}
          text={pageType.routerFrom === undefined ? '关闭' : '完成'}
          onPress={() => taking.leave(() => sendHostEvent('waterFinish'))}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: '#111' },
  view: { flex: 1 },
  sheet: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 16, pointerEvents: 'none' },
  plate: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderRadius: 20,
    backgroundColor: 'rgba(17, 17, 17, 0.55)',
  },
  light: { fontSize: 15, color: Colors.fill1 },
  grow: { flex: 1 },
  taken: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 12 },
  thumbnail: { width: 48, height: 64, borderRadius: 4, borderWidth: 1, borderColor: Colors.fill1 },
  use: { paddingHorizontal: 20, paddingVertical: 10, borderRadius: 22, backgroundColor: Colors.primary4 },
  dimmed: { opacity: 0.5 },
  keys: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', paddingTop: 18 },
  balance: { width: 72 },
});
