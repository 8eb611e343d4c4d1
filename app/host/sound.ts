import { openMicrophone, openSound } from './device/sound';

export type VoiceNote = { path: string; seconds: number };

const longest = 60;
let recording: Promise<(() => Promise<VoiceNote>) | undefined> | undefined;

async function begin() {
  const close = await openMicrophone();
  if (!close) return undefined;
  const start = Date.now();
  let note: Promise<VoiceNote> | undefined;
  const finish = async () => {
    const seconds = Math.min(longest, Math.round((Date.now() - start) / 1000));
    clearTimeout(limit);
    return { path: await close(), seconds };
  };
  // At the limit the recording ends by itself and waits to be fetched.
  const end = () => (note ??= finish());
  const limit = setTimeout(end, longest * 1000);
  return end;
}

/** Records voice notes of at most a minute. */
export const recorder = {
  /** Tells whether it records; the microphone may be refused. */
  async start(): Promise<boolean> {
    await recorder.stop();
    recording = begin().catch(() => undefined);
    return Boolean(await recording);
  },
  /** The note, or nothing when none was recorded. */
  async stop(): Promise<VoiceNote | undefined> {
    // A finger may lift while the microphone is still being opened.
    const end = await recording;
    recording = undefined;
    return end?.();
  },
};

let playing: { stop(): void } | undefined;

/** Plays one sound at a time. */
export const player = {
  /** Resolves when the sound has ended or was stopped; rejects when it cannot be loaded. */
  async play(path: string): Promise<void> {
    player.stop();
    const sound = openSound(path);
    playing = sound;
    await sound.ended;
  },
  stop() {
    playing?.stop();
    playing = undefined;
  },
};
