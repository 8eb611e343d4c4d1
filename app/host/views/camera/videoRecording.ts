import { Camera, type CameraView } from 'expo-camera';
import type { View } from 'react-native';

import { ensurePermission, PermissionDeniedError } from '../../device/permissions';

/** A recording in progress. `pathPromise` resolves after `stop`. */
export type VideoRecording = { pathPromise: Promise<string>; stop: () => void };

/** Asks for the microphone if needed, and returns whether the video may have sound. */
export const requestMicrophone = () =>
  ensurePermission('麦克风', Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync).catch(
    () => false,
  );

export async function startVideoRecording(camera: CameraView | null, _view: View | null): Promise<VideoRecording> {
  if (!camera) throw new Error('The camera is not open.');
  // In the video, a driver reads a consent statement aloud, so a video without sound is worthless.
  if (!(await requestMicrophone())) throw new PermissionDeniedError('麦克风');
  let isComplete = false;
  // By default, iPhones record in a format that many browsers cannot play.
  const pathPromise = camera.recordAsync({ codec: 'avc1' }).then((video) => {
    if (!video) throw new Error('The camera returned no video.');
    // If a call or another app takes the camera, the part that was recorded so far is returned as if it were the
    // complete video.
    if (!isComplete) throw new Error('The recording was interrupted.');
    return video.uri;
  });
  const stop = () => {
    isComplete = true;
    camera.stopRecording();
  };
  return { pathPromise, stop };
}
