import { playSound, startRecording } from './device/sound';

export type VoiceNote = { path: string; seconds: number };

const maxSeconds = 60;
let startPromise: Promise<(() => Promise<VoiceNote>) | undefined> | undefined;

async function startVoiceNote() {
  const stopRecording = await startRecording();
  if (!stopRecording) return undefined;
  const startTime = Date.now();
  let result: Promise<VoiceNote> | undefined;
  const finishNote = async () => {
    const seconds = Math.min(maxSeconds, Math.round((Date.now() - startTime) / 1000));
    clearTimeout(timer);
    return { path: await stopRecording(), seconds };
  };
  // At the time limit, the recording ends automatically and is kept until `stop` is called.
  const stop = () => (result ??= finishNote());
  const timer = setTimeout(stop, maxSeconds * 1000);
  return stop;
}

/** Records voice notes of at most one minute. */
export const recorder = {
  /**
   * Returns whether the recording has started. The result is `false` if the user has denied access to the microphone.
   */
  async start(): Promise<boolean> {
    await recorder.stop();
    startPromise = startVoiceNote().catch(() => undefined);
    return Boolean(await startPromise);
  },
  /** Returns the voice note, or `undefined` if none was recorded. */
  async stop(): Promise<VoiceNote | undefined> {
    // The user may lift their finger before the microphone is open.
    const stopVoiceNote = await startPromise;
    startPromise = undefined;
    return stopVoiceNote?.();
  },
};

let currentSound: { stop(): void } | undefined;

/** Plays one sound at a time. */
export const player = {
  /** Resolves when the sound ends or is stopped. Rejects if it cannot be loaded. */
  async play(path: string): Promise<void> {
    player.stop();
    const sound = playSound(path);
    currentSound = sound;
    await sound.endPromise;
  },
  stop() {
    currentSound?.stop();
    currentSound = undefined;
  },
};
