/*
 * Records the live preview's picture together with a new microphone stream. The `MediaRecorder`
 * delivers chunks while it runs. `stop` waits for the first one with data and then ends the
 * recorder, whose `stop` event joins the chunks and resolves `pathPromise` with a blob URL.
 */
import type { CameraView } from 'expo-camera';
import type { View } from 'react-native';

import { createBlobUrl } from '../../device/blobs';
import { PermissionDeniedError } from '../../device/permissions';
import { withTimeout } from '../../withTimeout';

import type { VideoRecording } from './videoRecording';

// The browser asks for microphone access when the recording starts.
export const requestMicrophone = async () => true;

const chunkDurationMs = 200;
const startTimeoutMs = 5_000;
const formats = ['video/mp4', 'video/webm'];

/** Records the video that the camera view shows on the page, because in browsers the view itself cannot record. */
export async function startVideoRecording(_camera: CameraView | null, view: View | null): Promise<VideoRecording> {
  const previewStream = (view as unknown as HTMLElement | null)?.querySelector('video')?.srcObject;
  if (!(previewStream instanceof MediaStream)) throw new Error('The camera is not open.');
  const microphoneStream = await navigator.mediaDevices.getUserMedia({ audio: true }).catch(() => {
    throw new PermissionDeniedError('麦克风');
  });
  const tracks = [...previewStream.getVideoTracks(), ...microphoneStream.getAudioTracks()];
  // If neither format is supported, this is `undefined` and the browser chooses one.
  const mimeType = formats.find((format) => MediaRecorder.isTypeSupported(format));
  const recorder = new MediaRecorder(new MediaStream(tracks), { mimeType });
  const chunks: Blob[] = [];
  // An empty chunk does not count as a start, so `stop` goes on waiting, for at most 5 seconds.
  const firstChunkPromise = new Promise<void>((resolve) => {
    recorder.addEventListener('dataavailable', ({ data }) => {
      chunks.push(data);
      if (data.size) resolve();
    });
  });
  const pathPromise = new Promise<string>((resolve, reject) => {
    recorder.addEventListener('stop', () => {
      // Only the microphone was opened here. The video tracks belong to the preview, which would
      // go dark without them.
      microphoneStream.getTracks().forEach((track) => track.stop());
      // Drops the codecs from the type: `video/webm;codecs=vp8,opus` becomes `video/webm`.
      const video = new Blob(chunks, { type: recorder.mimeType.split(';')[0] });
      if (video.size) resolve(createBlobUrl(video));
      else reject(new Error('The recording contains no video.'));
    });
  });
  recorder.start(chunkDurationMs);

  async function stop() {
    // A busy phone may not have recorded a single frame yet.
    await withTimeout(startTimeoutMs, () => firstChunkPromise).catch(() => undefined);
    if (recorder.state !== 'inactive') recorder.stop();
  }
  return { pathPromise, stop };
}
