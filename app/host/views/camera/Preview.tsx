import { Camera, CameraView, type CameraViewProps } from 'expo-camera';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, AppState, Linking, Platform, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { isPermitted, missingPermission } from '../../device/permissions';
import { longest } from '../../device/photoQuality';
import { Label } from '../../dialogs/Label';

import { useBrowserCamera } from './browserCamera';

type PreviewProps = Omit<CameraViewProps, 'ref' | 'style' | 'children'> & {
  ref?: Ref<CameraView>;
  /** Called once when the user does not let the app use the camera. */
  onRefused?: () => void;
  /** Called when the camera has gone out of sight with the app; `onCameraReady` tells when it is back. */
  onCameraGone?: () => void;
  /** What else has to be known before the camera opens. */
  beforeOpen?: () => Promise<void>;
  /** Stands over the picture, and only there. */
  children?: ReactNode;
};

const noCamera = '相机打不开，请检查是否被其他应用占用';
// While another app holds the camera, Android says nothing at all.
const patience = 8_000;

// Enough to read a licence or a receipt. Left alone, Android takes all that the camera has: 12 megapixels and more, which a
// cheap phone turns and compresses for seconds. An iPhone does the same, but is quick enough.
const pictureSize = Platform.select({ android: `${longest}x${(longest * 3) / 4}` });

/**
 * Names the camera to be drawn. An iPhone stops one that goes out of sight with the app. Until it runs again, a photo would
 * end the app, and only a new one says when that is.
 */
function useCameraKey(onGone?: () => void) {
  const [key, setKey] = useState<number | undefined>(0);
  const leave = useEffectEvent(() => onGone?.());
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    const subscription = AppState.addEventListener('change', (now) => {
      if (now === 'background') {
        leave();
        setKey(undefined);
      } else if (now === 'active') setKey((last) => last ?? Date.now());
    });
    return () => subscription.remove();
  }, []);
  return key;
}

/** What the camera sees, filling its place; where there is no picture, the reason. */
export function Preview(props: PreviewProps) {
  const { ref, onRefused, beforeOpen, onCameraReady, onCameraGone, children, ...camera } = props;
  const key = useCameraKey(onCameraGone);
  const [state, setState] = useState<'asking' | 'open' | 'refused' | 'broken'>('asking');
  const [isLate, setLate] = useState(false);
  const [runningKey, setRunningKey] = useState<number>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const enter = useEffectEvent(async (permission: Promise<boolean>) => {
    const isOpen = await permission.catch(() => false);
    if (isOpen) {
      await beforeOpen?.();
      // A browser may still be asking the user, and tells when it fails.
      if (Platform.OS !== 'web') timer.current = setTimeout(() => setLate(true), patience);
    }
    setState(isOpen ? 'open' : 'refused');
    if (!isOpen && state === 'asking') onRefused?.();
  });
  const isRefused = state === 'refused';
  useEffect(() => {
    // A browser asks when the camera opens. Asked before, it would open the camera twice, which cheap phones refuse.
    if (Platform.OS === 'web') void enter(Promise.resolve(true));
    else void enter(isPermitted(Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync));
  }, []);
  useEffect(() => {
    if (!isRefused) return;
    // The user may come back from the phone's settings with the permission.
    const subscription = AppState.addEventListener('change', (now) => {
      if (now === 'active') void enter(Camera.getCameraPermissionsAsync().then(({ granted }) => granted));
    });
    return () => subscription.remove();
  }, [isRefused]);

  function ready() {
    clearTimeout(timer.current);
    setLate(false);
    setRunningKey(key);
    onCameraReady?.();
  }

  /** A browser says only now that the user refuses, or that there is no camera at all. */
  function fail({ name }: { message: string; name?: string }) {
    const isThere = name === 'NotReadableError' || name === 'AbortError';
    if (Platform.OS !== 'web' || isThere) return setState('broken');
    setState('refused');
    onRefused?.();
  }
  useBrowserCamera(state === 'open', camera.mode !== 'video' && !camera.barcodeScannerSettings);

  if (state === 'open') {
    return (
      <>
        {key !== undefined && (
          <CameraView
            key={key}
            pictureSize={pictureSize}
            // Left alone, the package has browsers hold the focus where it is; an iPhone would do so after this.
            autofocus={Platform.OS === 'web' ? 'on' : undefined}
            // Most people forbid their iPhone to turn its screen; a photo taken sideways would lie on its side. Android
            // looks at the phone itself.
            responsiveOrientationWhenOrientationLocked
            {...camera}
            // An iPhone's light goes out when its camera starts, and is lit only by a change.
            enableTorch={camera.enableTorch && (Platform.OS !== 'ios' || key === runningKey)}
            // So may its zoom be lost, by which one with several lenses shows 1× instead of all that the widest sees.
            zoom={Platform.OS === 'ios' && key === runningKey ? 1e-9 : 0}
            ref={ref}
            style={StyleSheet.absoluteFill}
            onCameraReady={ready}
            onMountError={fail}
          />
        )}
        {isLate && (
          <View style={styles.reason} pointerEvents="none">
            <Label style={styles.text}>{noCamera}</Label>
          </View>
        )}
        {children}
      </>
    );
  }
  return (
    <View style={styles.reason}>
      {state === 'asking' && <ActivityIndicator color={Colors.fill1} />}
      {state === 'broken' && <Label style={styles.text}>{noCamera}</Label>}
      {isRefused && <Label style={styles.text}>{missingPermission('相机')}</Label>}
      {isRefused && Platform.OS !== 'web' && (
        <Pressable style={styles.key} onPress={() => Linking.openSettings()}>
          <Label style={styles.keyText}>去设置</Label>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  reason: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 40, gap: 20 },
  text: { color: Colors.fill1, textAlign: 'center', lineHeight: 24 },
  key: { paddingHorizontal: 28, paddingVertical: 10, borderRadius: 22, backgroundColor: Colors.primary4 },
  keyText: { color: Colors.fill1 },
});
