import { Camera, CameraView, type CameraViewProps } from 'expo-camera';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, AppState, Linking, Platform, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { ensurePermission, getMissingPermissionText } from '../../device/permissions';
import { maxCapturedSidePx } from '../../device/photoQuality';
import { Label } from '../../dialogs/Label';

import { useBrowserCameraFixes } from './useBrowserCameraFixes';

type CameraPreviewProps = Omit<CameraViewProps, 'ref' | 'style' | 'children'> & {
  ref?: Ref<CameraView>;
  /** Called once if the user denies access to the camera. */
  onPermissionDenied?: () => void;
  /**
   * Called when the camera stops because the app goes to the background. `onCameraReady` is called when it runs again.
   */
  onCameraStop?: () => void;
  /** Called before the camera opens. The camera waits until the promise resolves. */
  beforeOpen?: () => Promise<void>;
  /** Shown on top of the camera preview, and hidden if there is no preview. */
  children?: ReactNode;
};

const cameraFailureText = '相机打不开，请检查是否被其他应用占用';
// If another app is using the camera, Android reports nothing at all. So if the camera is not ready after this time, in
// milliseconds, the user sees an error message.
const timeoutMs = 8_000;

// Enough to read a licence or a receipt. At the camera's full resolution, a cheap Android phone takes several seconds
// to rotate and compress a photo. iPhones are fast enough.
const pictureSize = Platform.select({ android: `${maxCapturedSidePx}x${(maxCapturedSidePx * 3) / 4}` });

/**
 * Returns the key of the camera view. On iPhones, the key is `undefined` while the app is in the background, so that
 * the view is removed. Afterwards, a new key creates a new view.
 */
function useCameraKey(onStop?: () => void) {
  const [key, setKey] = useState<number | undefined>(0);
  const handleBackground = useEffectEvent(() => onStop?.());
  useEffect(() => {
    if (Platform.OS !== 'ios') return;
    // iOS stops the camera when the app goes to the background. Until the camera runs again, taking a photo would crash
    // the app, and only a new camera view reports that the camera is running.
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'background') {
        handleBackground();
        setKey(undefined);
      } else if (appState === 'active') setKey((previous) => previous ?? Date.now());
    });
    return () => subscription.remove();
  }, []);
  return key;
}

/** Fills its parent with the camera preview, or shows the reason why there is none. */
export function CameraPreview(props: CameraPreviewProps) {
  const { ref, onPermissionDenied, beforeOpen, onCameraReady, onCameraStop, children, ...cameraProps } = props;
  const key = useCameraKey(onCameraStop);
  const [state, setState] = useState<'asking' | 'open' | 'refused' | 'broken'>('asking');
  const [isTimedOut, setTimedOut] = useState(false);
  const [runningKey, setRunningKey] = useState<number>();
  const timerRef = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timerRef.current), []);

  const openCamera = useEffectEvent(async (permission: Promise<boolean>) => {
    const isGranted = await permission.catch(() => false);
    if (isGranted) {
      await beforeOpen?.();
      // Browsers need no time limit: they may still be asking the user, and they report it if the camera fails.
      if (Platform.OS !== 'web') timerRef.current = setTimeout(() => setTimedOut(true), timeoutMs);
    }
    setState(isGranted ? 'open' : 'refused');
    if (!isGranted && state === 'asking') onPermissionDenied?.();
  });
  const isDenied = state === 'refused';
  useEffect(() => {
    // Browsers ask for permission when the app opens the camera. Requesting permission earlier would open the camera
    // twice, which cheap phones refuse.
    if (Platform.OS === 'web') void openCamera(Promise.resolve(true));
    else
      void openCamera(ensurePermission('相机', Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync));
  }, []);
  useEffect(() => {
    if (!isDenied) return;
    // The user may have granted the permission in the phone's settings.
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'active') void openCamera(Camera.getCameraPermissionsAsync().then(({ granted }) => granted));
    });
    return () => subscription.remove();
  }, [isDenied]);

  function handleReady() {
    clearTimeout(timerRef.current);
    setTimedOut(false);
    setRunningKey(key);
    onCameraReady?.();
  }

  /**
   * Called if the camera does not open. Only here do browsers report that the user has denied access, or that there is
   * no camera at all.
   */
  function handleMountError({ name }: { message: string; name?: string }) {
    const isCameraFailure = name === 'NotReadableError' || name === 'AbortError';
    if (Platform.OS !== 'web' || isCameraFailure) return setState('broken');
    setState('refused');
    onPermissionDenied?.();
  }
  useBrowserCameraFixes(state === 'open', cameraProps.mode !== 'video' && !cameraProps.barcodeScannerSettings);

  if (state === 'open') {
    return (
      <>
        {key !== undefined && (
          <CameraView
            key={key}
            pictureSize={pictureSize}
            // In browsers, "off" (the default) locks the focus. On iPhones, "on" does.
            autofocus={Platform.OS === 'web' ? 'on' : undefined}
            // Most people lock the screen rotation of their iPhone. Without this prop, a photo that was taken sideways
            // would be stored sideways. Android checks the orientation of the phone itself.
            responsiveOrientationWhenOrientationLocked
            {...cameraProps}
            // An iPhone turns the light off when its camera starts, and turns it on only if this prop changes.
            enableTorch={cameraProps.enableTorch && (Platform.OS !== 'ios' || key === runningKey)}
            // When its camera starts, an iPhone with an ultra-wide lens may show 0.5× instead of 1×. Any change of this
            // prop makes expo-camera set 1× again, so change it by an invisible amount.
            zoom={Platform.OS === 'ios' && key === runningKey ? 1e-9 : 0}
            ref={ref}
            style={StyleSheet.absoluteFill}
            onCameraReady={handleReady}
            onMountError={handleMountError}
          />
        )}
        {isTimedOut && (
          <View style={styles.message} pointerEvents="none">
            <Label style={styles.text}>{cameraFailureText}</Label>
          </View>
        )}
        {children}
      </>
    );
  }
  return (
    <View style={styles.message}>
      {state === 'asking' && <ActivityIndicator color={Colors.fill1} />}
      {state === 'broken' && <Label style={styles.text}>{cameraFailureText}</Label>}
      {isDenied && <Label style={styles.text}>{getMissingPermissionText('相机')}</Label>}
      {isDenied && Platform.OS !== 'web' && (
        <Pressable style={styles.button} onPress={() => Linking.openSettings()}>
          <Label style={styles.buttonText}>去设置</Label>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  message: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 40, gap: 20 },
  text: { color: Colors.fill1, textAlign: 'center', lineHeight: 24 },
  button: { paddingHorizontal: 28, paddingVertical: 10, borderRadius: 22, backgroundColor: Colors.primary4 },
  buttonText: { color: Colors.fill1 },
});
