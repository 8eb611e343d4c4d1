import { playSound, startRecording } from './device/sound';

export type VoiceNote = { path: string; seconds: number };

const longest = 60;
let recording: Promise<(() => Promise<VoiceNote>) | undefined> | undefined;

async function begin() {
  const close = await startRecording();
  if (!close) return undefined;
  const start = Date.now();
  let note: Promise<VoiceNote> | undefined;
  const finish = async () => {
    const seconds = Math.min(longest, Math.round((Date.now() - start) / 1000));
    clearTimeout(limit);
    return { path: await close(), seconds };
  };
  // At the time limit, the recording ends automatically and is kept until `stop` is called.
  const end = () => (note ??= finish());
  const limit = setTimeout(end, longest * 1000);
  return end;
}

/** Records voice notes of at most one minute. */
export const recorder = {
  /**
   * Returns whether the recording has started. The result is `false` if the user has denied access to the microphone.
   */
  async start(): Promise<boolean> {
    await recorder.stop();
    recording = begin().catch(() => undefined);
    return Boolean(await recording);
  },
  /** Returns the voice note, or `undefined` if none was recorded. */
  async stop(): Promise<VoiceNote | undefined> {
    // The user may lift their finger before the microphone is open.
    const end = await recording;
    recording = undefined;
    return end?.();
  },
};

let playing: { stop(): void } | undefined;

/** Plays one sound at a time. */
export const player = {
  /** Resolves when the sound ends or is stopped. Rejects if it cannot be loaded. */
  async play(path: string): Promise<void> {
    player.stop();
    const sound = playSound(path);
    playing = sound;
    await sound.ended;
  },
  stop() {
    playing?.stop();
    playing = undefined;
  },
};
