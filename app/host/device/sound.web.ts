import { tip } from '../connect';

import { createBlobUrl } from './blobs';
import { getMissingPermissionText } from './permissions';

/** Starts a recording and returns a function that stops it, or `undefined` if access to the microphone was denied. */
export async function startRecording(): Promise<(() => Promise<string>) | undefined> {
  let stream: MediaStream;
  try {
    stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  } catch {
    tip(getMissingPermissionText('麦克风'));
    return undefined;
  }
  const recorder = new MediaRecorder(stream);
  const chunks: Blob[] = [];
  recorder.addEventListener('dataavailable', ({ data }) => chunks.push(data));
  // The recording can also end without a call to `stop`, for example when the headset disconnects.
  const endPromise = new Promise((resolve) => recorder.addEventListener('stop', resolve));
  recorder.start();
  return async () => {
    if (recorder.state !== 'inactive') recorder.stop();
    stream.getTracks().forEach((track) => track.stop());
    await endPromise;
    return createBlobUrl(new Blob(chunks, { type: recorder.mimeType }));
  };
}

/** Plays a sound; `endPromise` rejects if it cannot be loaded. */
export function playSound(path: string): { endPromise: Promise<void>; stop(): void } {
  const sound = new Audio(path);
  let stop = () => {};
  const endPromise = new Promise<void>((resolve, reject) => {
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
  return { endPromise, stop };
}
