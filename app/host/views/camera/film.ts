import { Camera, type CameraView } from 'expo-camera';
import type { View } from 'react-native';

/** A recording under way: `path` resolves after `stop`. */
export type Film = { path: Promise<string>; stop: () => void };

/** Whether the film may have sound; without it the film is silent. */
export const askForSound = () =>
  Camera.requestMicrophonePermissionsAsync().then(
    ({ granted }) => granted,
    () => false,
  );

export async function openFilm(camera: CameraView | null, _place: View | null): Promise<Film> {
  if (!camera) throw new Error('The camera is not open.');
  const path = camera.recordAsync().then((film) => {
    if (!film) throw new Error('The camera has written no film.');
    return film.uri;
  });
  return { path, stop: () => camera.stopRecording() };
}
