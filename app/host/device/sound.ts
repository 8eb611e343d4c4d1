/*
 * Records speech to a file and plays sounds on phones. `startRecording` asks for the microphone
 * first, then switches the audio mode, and hands back a function that ends the recording and
 * returns the file's address. `playSound` returns at once, while the player is still being loaded;
 * its promise settles when the sound ends, fails or is stopped. The audio package is imported only
 * when one of the two functions runs.
 */
import type { AudioStatus, RecordingOptions } from 'expo-audio';
import { Platform } from 'react-native';

import { tip } from '../connect';

import { ensurePermission, getMissingPermissionText } from './permissions';

/**
 * At 32,000 bits per second, ten seconds of AAC take about 40 KB. Uncompressed WAV ignores the bit
 * rate: 16,000 samples of 2 bytes make 32 KB per second.
 */
const speechOptions = { sampleRate: 16_000, numberOfChannels: 1, bitRate: 32_000 };
const integerSampleOptions = { linearPCMBitDepth: 16, linearPCMIsBigEndian: false, linearPCMIsFloat: false };
const wavOptions = { extension: '.wav', outputFormat: 'lpcm', audioQuality: 64, ...integerSampleOptions };
const aacOptions = { extension: '.m4a', outputFormat: 'mpeg4', audioEncoder: 'aac' };

/** Starts a recording and returns a function that stops it, or `undefined` if access to the microphone was denied. */
export async function startRecording(): Promise<(() => Promise<string>) | undefined> {
  const audio = await import('expo-audio');
  const { AudioModule, setAudioModeAsync } = audio;
  if (!(await ensurePermission('麦克风', audio.getRecordingPermissionsAsync, audio.requestRecordingPermissionsAsync))) {
    tip(getMissingPermissionText('麦克风'));
    return undefined;
  }
  await setAudioModeAsync({ allowsRecording: true, playsInSilentMode: true });
  const options = {
    ...speechOptions,
    ...(Platform.OS === 'ios' ? wavOptions : aacOptions),
  } as Partial<RecordingOptions>;
  const recorder = new AudioModule.AudioRecorder(options);
  // The recorder has to be prepared before `record` can start it.
  await recorder.prepareToRecordAsync();
  recorder.record();
  return async () => {
    await recorder.stop();
    // While recording is allowed, iOS plays everything through the earpiece.
    await setAudioModeAsync({ allowsRecording: false, playsInSilentMode: true });
    return recorder.uri ?? '';
  };
}

/** Plays a sound; `endPromise` rejects if it cannot be loaded. */
export function playSound(path: string): { endPromise: Promise<void>; stop(): void } {
  // `stop` is replaced twice: first by a version that only sets a flag, then by one that also
  // releases the player.
  let stop = () => {};
  const endPromise = new Promise<void>((resolve, reject) => {
    let isStopped = false;
    stop = () => {
      isStopped = true;
      resolve();
    };
    const play = async () => {
      const { createAudioPlayer } = await import('expo-audio');
      // If `stop` was called during the import, the promise is already resolved and no player may
      // be created.
      if (isStopped) return;
      const sound = createAudioPlayer(path);
      const loadTimer = setTimeout(() => fail('The sound did not load in time.'), 20_000);
      const release = () => {
        clearTimeout(loadTimer);
        // Without `pause`, the sound would continue until the phone frees the player's memory.
        sound.pause();
        sound.remove();
      };
      const fail = (reason: string) => {
        release();
        reject(new Error(reason));
      };
      stop = () => {
        release();
        resolve();
      };
      sound.addListener('playbackStatusUpdate', ({ error, isLoaded, didJustFinish }: AudioStatus) => {
        // The time limit covers loading only, so a sound longer than 20 seconds still plays to its
        // end.
        if (isLoaded) clearTimeout(loadTimer);
        if (error) fail(error);
        else if (didJustFinish) stop();
      });
      sound.play();
    };
    play().catch(reject);
  });
  // Look `stop` up at the time of the call. Returning the variable itself would hand out the early
  // version, which can't silence a player created later.
  return { endPromise, stop: () => stop() };
}
