import { Camera, type CameraView } from 'expo-camera';
import type { View } from 'react-native';

import { isPermitted, Refused } from '../../device/permissions';

/** A recording under way: `path` resolves after `stop`. */
export type Film = { path: Promise<string>; stop: () => void };

/** Whether the film may have sound. */
export const askForSound = () =>
  isPermitted(Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync).catch(() => false);

export async function openFilm(camera: CameraView | null, _place: View | null): Promise<Film> {
  if (!camera) throw new Error('The camera is not open.');
  // The words count: a silent film is worth nothing.
  if (!(await askForSound())) throw new Refused('麦克风');
  let isWhole = false;
  // Left alone, an iPhone would write a format that many browsers cannot play.
  const path = camera.recordAsync({ codec: 'avc1' }).then((film) => {
    if (!film) throw new Error('The camera has written no film.');
    // A call or another app takes the camera away, and what was recorded until then comes as if it were everything.
    if (!isWhole) throw new Error('The recording was broken off.');
    return film.uri;
  });
  const stop = () => {
    isWhole = true;
    camera.stopRecording();
  };
  return { path, stop };
}
