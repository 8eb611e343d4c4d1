/*
 * Shows the camera under a live watermark and turns a shot into one picture that includes the
 * watermark. The shutter stores the raw photo in `newPhoto`. Its `Image` then covers the preview
 * and, once loaded, starts the capture of photo and watermark together, after which the host
 * receives the file's path. `finishPhoto` clears `newPhoto`, which brings the live view back. What
 * `photoTracker.begin` starts must be ended on success and on failure, because the shutter and
 * submit buttons are disabled while it is busy.
 */
import type { CameraView } from 'expo-camera';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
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
import { usePhotoTracker } from './usePhotoTracker';
import { usePosition } from './usePosition';
import { Watermark, type WatermarkFields } from './Watermark';

type CameraOrigin = HostEvents['waterHistory']['pageType'];

/**
 * Returns `fallback` for invalid JSON and for `null`. A missing argument becomes the text
 * `undefined`, which is not valid JSON, so it ends up there too.
 */
function parseJson<Value>(json: unknown, fallback: Value): Value {
  try {
    return (JSON.parse(String(json)) as Value | null) ?? fallback;
  } catch {
    return fallback;
  }
}

/**
 * Returns a time that is renewed about once a second, which renders the caller again. The effect
 * event reads the newest `getTime`, so the interval need not restart when that function changes.
 */
function useClock(getTime: () => number) {
  const [time, setTime] = useState(getTime);
  const updateTime = useEffectEvent(() => setTime(getTime()));
  useEffect(() => {
    const timer = setInterval(() => updateTime(), 1000);
    return () => clearInterval(timer);
  }, []);
  return time;
}

/**
 * For photos that were taken sideways, swaps the width and height of the view that shows the photo and its watermark.
 * The view then extends beyond the screen, but is captured completely.
 */
const getRotatedLayout = ({ width, height }: { width: number; height: number }) => ({
  left: (width - height) / 2,
  top: (height - width) / 2,
  width: height,
  height: width,
});

/** Takes photos with a watermark that shows their time, place and vehicle. */
export function WatermarkCameraView({ style, getTime, ...commandProps }: WatermarkCameraProps & CommandProps) {
  const cameraRef = useRef<CameraView>(null);
  const photoRef = useRef<View>(null);
  const [previewSize, setPreviewSize] = useState({ width: 0, height: 0 });
  const { top, bottom } = useSafeAreaInsets();
  // Set by the `pageType` command and sent back with the history and submit events. Without
  // `routerFrom`, the exit button reads 关闭 instead of 完成 and there is no button to submit a photo.
  const [pageType, setPageType] = useState<CameraOrigin>({});
  const [plates, setPlates] = useState<string[]>([]);
  const [carNo, setCarNo] = useState('');
  const [hasHistoryButton, setHasHistoryButton] = useState(true);
  const [isOpen, setOpen] = useState(false);
  /** Tracks the photo that is being taken, until it has its watermark. */
  const photoTracker = usePhotoTracker();
  /** `newPhoto` is the photo that is getting its watermark. `lastPhoto` is the newest photo that already has one. */
  const [newPhoto, setNewPhoto] = useState<WatermarkFields & Photo & { position: CurrentPosition }>();
  const [lastPhoto, setLastPhoto] = useState<WatermarkFields & { path: string }>();
  const { getRecentPosition, positionHint } = usePosition(getTime);
  const time = useClock(getTime);
  useEffect(() => void prepareCapture(), []);

  useCommands(commandProps, ({ name, argument }) => {
    if (name === 'pageType') setPageType(parseJson<CameraOrigin>(argument, {}));
    if (name === 'dissmissHistoryBtn') setHasHistoryButton(false); // sic
    if (name === 'carList') {
      const list = parseJson<{ carNo: string }[]>(argument, []).map((car) => car.carNo);
      setPlates(list);
      // A new list selects its first plate, replacing an earlier choice. An empty list gives `''`,
      // so the watermark's plate line disappears along with the plate button.
      setCarNo(list[0] ?? '');
    }
  });

  // Uses one timestamp for the time and for choosing the position, so that the two belong
  // together. The live watermark passes the clock's time, a new photo the time at which the camera
  // delivered it.
  function getWatermarkFields(timestamp: number) {
    const position = getRecentPosition(timestamp);
    return { time: timestamp, address: position.addressDetail ?? '', carNo, position };
  }

  async function takePhoto() {
    // Comes before the `await`, so that the photo is tracked while the camera is still working.
    photoTracker.begin();
    const photo = await capturePhoto(cameraRef.current, photoRef);
    // The fields are fixed here, so a later clock tick or plate change does not alter this photo's
    // watermark. With a photo, tracking goes on until `finishPhoto`; without one, it ends here.
    if (photo) setNewPhoto({ ...photo, ...getWatermarkFields(getTime()) });
    else photoTracker.end(false);
  }

  /** Captures the photo and its watermark as they are shown on the screen. */
  async function captureAndSendPhoto() {
    if (!newPhoto) return;
    try {
      const filePath = await captureView(photoRef, { format: 'jpg', quality: photoQuality.captured });
      const { latitude, longitude } = newPhoto.position;
      // Cuts milliseconds down to whole seconds: 1700000000999 becomes `1700000000`.
      const seconds = String(Math.floor(newPhoto.time / 1000));
      // `path` must follow the spread: the thumbnail needs the captured file, since `finishPhoto`
      // deletes the raw one.
      setLastPhoto({ ...newPhoto, path: filePath });
      sendHostEvent('TAKE_WATER_CAMERA', {
        filePath,
        lat: latitude,
        lng: longitude,
        time: seconds,
        address: newPhoto.address,
        carNum: newPhoto.carNo,
      });
      finishPhoto(true);
    } catch {
      finishPhoto(false);
    }
  }

  // Ends a photo after a successful capture, a failed one, or an image that does not load. The raw
  // file is deleted in each case, and an error while deleting it does not change the outcome.
  function finishPhoto(isSaved: boolean) {
    if (!isSaved) showPhotoFailure();
    if (newPhoto) files.deleteTemporaryFile(newPhoto.path).catch(() => undefined);
    setNewPhoto(undefined);
    photoTracker.end(isSaved);
  }

  // Opens the list and waits until it is closed. Without a chosen plate, the selection stays and
  // the host gets no event.
  async function selectPlate() {
    const plate = await showDialog<string>((onClose) => (
      <PlateSheet plates={plates} selectedPlate={carNo} onClose={onClose} />
    ));
    if (!plate) return;
    setCarNo(plate);
    sendHostEvent('WATER_CAR_NO', { carNo: plate });
  }

  // Sends the time and address stored with the finished photo, not the current ones. The seconds
  // are cut as in `TAKE_WATER_CAMERA`, so both events carry the same time for one photo.
  function submitPhoto({ time: photoTime, address: photoAddress }: WatermarkFields) {
    sendHostEvent('USER_WATER_CAMERA', { pageType, time: String(Math.floor(photoTime / 1000)), address: photoAddress });
  }

  // The view under `photoRef` is a sibling of the preview and the plate button, so neither is part
  // of the capture. `collapsable={false}` keeps Android from optimising the native view away. If
  // photo and preview differ in orientation, a 360 × 640 preview gives left -140, top 140, width
  // 640 and height 360, which keeps the same centre. `newPhoto` carries no `positionHint`, so the
  // hint stays out of saved pictures.
  return (
    <View style={[styles.page, style]}>
      <View style={styles.preview} onLayout={({ nativeEvent }) => setPreviewSize(nativeEvent.layout)}>
        <CameraPreview ref={cameraRef} onCameraReady={() => setOpen(true)} onCameraStop={() => setOpen(false)} />
        <View
          ref={photoRef}
          collapsable={false}
          style={[
            styles.photo,
            newPhoto && isLandscape(newPhoto) !== isLandscape(previewSize) && getRotatedLayout(previewSize),
          ]}
        >
          {newPhoto && (
            <Image
              source={{ uri: newPhoto.path }}
              // In a browser, `Image` inserts its `source` one render later, which may be after `onLoad`. The captured photo
              // would be blank.
              defaultSource={{ uri: newPhoto.path }}
              style={StyleSheet.absoluteFill}
              resizeMode="cover"
              // Android reports a picture as loaded when it starts to show it. With a fade-in, the captured photo would
              // still be black.
              fadeDuration={0}
              onLoad={captureAndSendPhoto}
              onError={() => finishPhoto(false)}
            />
          )}
          <Watermark {...(newPhoto ?? { ...getWatermarkFields(time), positionHint })} />
        </View>
        {plates.length > 0 && (
          <Pressable style={[styles.plateButton, { top: top + 12 }]} onPress={ignoreEarlyTaps(selectPlate)}>
            <Label style={styles.text}>{carNo}</Label>
            {plates.length > 1 && <ButtonIcon name="down" size={18} />}
          </Pressable>
        )}
      </View>
      {lastPhoto && (
        <View style={styles.lastPhoto}>
          <Image source={{ uri: lastPhoto.path }} style={styles.thumbnail} />
          <Label style={[styles.text, styles.grow]}>已拍摄</Label>
          {pageType.routerFrom !== undefined && (
            <Pressable
              style={[styles.submitButton, photoTracker.isBusy && styles.disabled]}
              onPress={() => submitPhoto(lastPhoto)}
              // Disabled while the next photo is being taken: the user may want to use the new photo, but this button
              // would use the previous one.
              disabled={photoTracker.isBusy}
              accessibilityRole="button"
            >
              <Label style={styles.text}>使用照片</Label>
            </Pressable>
          )}
        </View>
      )}
      <View style={[styles.buttons, { paddingBottom: bottom + 20 }]}>
        {hasHistoryButton ? (
          <CameraButton
            icon="album"
            text="历史相册"
            onPress={() => photoTracker.leaveCamera(() => sendHostEvent('waterHistory', { pageType }))}
          />
        ) : (
          <View style={styles.spacer} />
        )}
        <ShutterButton disabled={!isOpen || photoTracker.isBusy} onPress={takePhoto} />
        <CameraButton
          icon={pageType.routerFrom === undefined ? 'close' : 'done'}
          text={pageType.routerFrom === undefined ? '关闭' : '完成'}
          onPress={() => photoTracker.leaveCamera(() => sendHostEvent('waterFinish'))}
        />
      </View>
    </View>
  );
}

/**
 * `photo` pushes the watermark to the bottom and lets touches through to what lies beneath.
 * `spacer` takes the place of a hidden history button, so that the shutter still sits between two
 * items.
 */
const styles = StyleSheet.create({
  page: { overflow: 'hidden', backgroundColor: '#111' },
  preview: { flex: 1 },
  photo: { ...StyleSheet.absoluteFill, justifyContent: 'flex-end', padding: 16, pointerEvents: 'none' },
  plateButton: {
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
  text: { fontSize: 15, color: Colors.fill1 },
  grow: { flex: 1 },
  lastPhoto: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingTop: 12 },
  thumbnail: { width: 48, height: 64, borderRadius: 4, borderWidth: 1, borderColor: Colors.fill1 },
  submitButton: { paddingHorizontal: 20, paddingVertical: 10, borderRadius: 22, backgroundColor: Colors.primary4 },
  disabled: { opacity: 0.5 },
  buttons: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', paddingTop: 18 },
  spacer: { width: 72 },
});
