import { waitFor } from '@testing-library/react-native';

import { player } from './sound';

const mockPlayingPaths = new Set<string>();
/** As on a phone, a removed player keeps playing, but no longer reports when it has finished. */
jest.mock('expo-audio', () => ({
  createAudioPlayer: (path: string) => ({
    addListener() {},
    play: () => mockPlayingPaths.add(path),
    pause: () => mockPlayingPaths.delete(path),
    remove() {},
  }),
}));

test('plays only the newest voice note, and nothing after `stop`', async () => {
  const expectPlaying = (paths: string[]) => waitFor(() => expect([...mockPlayingPaths]).toEqual(paths));
  void player.play('file:///first.m4a');
  await expectPlaying(['file:///first.m4a']);
  void player.play('file:///second.m4a');
  await expectPlaying(['file:///second.m4a']);
  player.stop();
  await expectPlaying([]);
});
