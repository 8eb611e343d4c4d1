/*
 * Connects the native certificate camera to the page that needs the photo. The camera reports
 * through native events: a result is passed on as `certiCameraMsg` before the page closes, and an
 * exit closes it with nothing sent.
 */
import { useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import { type CertiCameraHandle } from '@/app/host/views';
import { goBack, msg, type ScreenProps } from '@/app/navigation';
import { CertiCameraView, EdgeToEdge, LightContentStatusBar } from '@/common';

/** Takes a photo of a certificate, and returns it to the form that opened this page. */
export function CommonCertiCamera({ route }: ScreenProps<'CommonCertiCamera'>) {
  const { cameraType = 'default' } = route.params;
  const viewRef = useRef<CertiCameraHandle>(null);
  useNativeEventEmitter('EXIT_CAMERA', goBack);
  useNativeEventEmitter('CAMERA_RESULT', (picture) => {
    msg.emit('certiCameraMsg', picture);
    goBack();
  });
  useEffect(() => {
    // The handle is kept for the cleanup, because React has already cleared the ref by the time
    // the cleanup runs on unmount.
    const camera = viewRef.current;
    return () => camera?.nativeMethod('onDestroy');
  }, []);

  return (
    <EdgeToEdge>
      <LightContentStatusBar />
      <CertiCameraView ref={viewRef} cameraType={cameraType} style={styles.page} />
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
