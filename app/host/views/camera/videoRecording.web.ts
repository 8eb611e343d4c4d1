import type { CameraView } from 'expo-camera';
import type { View } from 'react-native';

import { createBlobUrl } from '../../device/blobs';
import { PermissionDeniedError } from '../../device/permissions';
import { withTimeout } from '../../withTimeout';

import type { VideoRecording } from './videoRecording';

// The browser asks for microphone access when the recording starts.
export const requestMicrophone = async () => true;

const pieceLength = 200;
const patience = 5_000;
const formats = ['video/mp4', 'video/webm'];

/** Records the video that the camera view shows on the page, because in browsers the view itself cannot record. */
export async function startVideoRecording(_camera: CameraView | null, place: View | null): Promise<VideoRecording> {
  const shown = (place as unknown as HTMLElement | null)?.querySelector('video')?.srcObject;
  if (!(shown instanceof MediaStream)) throw new Error('The camera is not open.');
  const sound = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => {
    throw new PermissionDeniedError('麦克风');
  });
  const tracks = [...shown.getVideoTracks(), ...sound.getAudioTracks()];
  const mimeType = formats.find((format) => MediaRecorder.isTypeSupported(format));
  const recording = new MediaRecorder(new MediaStream(tracks), { mimeType });
  const pieces: Blob[] = [];
  const begun = new Promise<void>((resolve) => {
    recording.addEventListener('dataavailable', ({ data }) => {
      pieces.push(data);
      if (data.size) resolve();
    });
  });
  const path = new Promise<string>((resolve, reject) => {
    recording.addEventListener('stop', () => {
      sound.getTracks().forEach((track) => track.stop());
      const film = new Blob(pieces, { type: recording.mimeType.split(';')[0] });
      if (film.size) resolve(createBlobUrl(film));
      else reject(new Error('The camera has given no picture.'));
    });
  });
  recording.start(pieceLength);

  async function stop() {
    // A busy phone may not have recorded a single frame yet.
    await withTimeout(patience, () => begun).catch(() => undefined);
    if (recording.state !== 'inactive') recording.stop();
  }
  return { path, stop };
}
