import { tip } from '../connect';

import { createBlobUrl } from './blobs';
import { missingPermissionText } from './permissions';

/** Starts a recording and returns a function that stops it, or `undefined` if access to the microphone was denied. */
export async function startRecording(): Promise<(() => Promise<string>) | undefined> {
  let stream: MediaStream;
  try {
    stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  } catch {
    tip(missingPermissionText('麦克风'));
    return undefined;
  }
  const recording = new MediaRecorder(stream);
  const chunks: Blob[] = [];
  recording.addEventListener('dataavailable', ({ data }) => chunks.push(data));
  // The recording can also end without a call to `stop`, for example when the headset disconnects.
  const ended = new Promise((resolve) => recording.addEventListener('stop', resolve));
  recording.start();
  return async () => {
    if (recording.state !== 'inactive') recording.stop();
    stream.getTracks().forEach((track) => track.stop());
    await ended;
    return createBlobUrl(new Blob(chunks, { type: recording.mimeType }));
  };
}

/** Plays a sound; `ended` rejects if it cannot be loaded. */
export function playSound(path: string): { ended: Promise<void>; stop(): void } {
  const sound = new Audio(path);
  let stop = () => {};
  const ended = new Promise<void>((resolve, reject) => {
    stop = () => {
      sound.pause();
      resolve();
    };
    sound.addEventListener('ended', () => resolve());
    sound.play().catch((error: Error) => {
      // A sound that was stopped before it started has not failed.
      if (error.name === 'AbortError') resolve();
      else reject(error);
    });
  });
  return { ended, stop };
}
