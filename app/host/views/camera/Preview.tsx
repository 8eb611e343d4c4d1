import { Camera, CameraView, type CameraViewProps } from 'expo-camera';
import { type ReactNode, type Ref, useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, AppState, Linking, Platform, Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { missingPermission } from '../../device/permissions';
import { Label } from '../../dialogs/Label';

type PreviewProps = Omit<CameraViewProps, 'ref' | 'style' | 'children'> & {
  ref?: Ref<CameraView>;
  /** Called once when the user does not let the app use the camera. */
  onRefused?: () => void;
  /** Stands over the picture, and only there. */
  children?: ReactNode;
};

const noCamera = '相机打不开，请检查是否被其他应用占用';

/** What the camera sees, filling its place; where there is no picture, the reason. */
export function Preview({ ref, onRefused, children, ...camera }: PreviewProps) {
  const [state, setState] = useState<'asking' | 'open' | 'refused' | 'broken'>('asking');

  const ask = useEffectEvent(async (how: 'requestCameraPermissionsAsync' | 'getCameraPermissionsAsync') => {
    const isOpen = await Camera[how]().then(
      ({ granted }) => granted,
      () => false,
    );
    setState(isOpen ? 'open' : 'refused');
    if (!isOpen && state === 'asking') onRefused?.();
  });
  const isRefused = state === 'refused';
  useEffect(() => void ask('requestCameraPermissionsAsync'), []);
  useEffect(() => {
    if (!isRefused) return;
    // The user may come back from the phone's settings with the permission.
    const subscription = AppState.addEventListener('change', (now) => {
      if (now === 'active') void ask('getCameraPermissionsAsync');
    });
    return () => subscription.remove();
  }, [isRefused]);

  if (state === 'open') {
    return (
      <>
        <CameraView {...camera} ref={ref} style={StyleSheet.absoluteFill} onMountError={() => setState('broken')} />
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
