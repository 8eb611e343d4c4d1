import { waitFor } from '@testing-library/react-native';

import { player } from './sound';

const mockSounding = new Set<string>();
/** As on a phone, a removed player keeps playing, but no longer reports when it has finished. */
jest.mock('expo-audio', () => ({
  createAudioPlayer: (path: string) => ({
    addListener() {},
    play: () => mockSounding.add(path),
    pause: () => mockSounding.delete(path),
    remove() {},
  }),
}));

test('plays only the newest voice note, and nothing after `stop`', async () => {
  const sounding = (paths: string[]) => waitFor(() => expect([...mockSounding]).toEqual(paths));
  void player.play('file:///first.m4a');
  await sounding(['file:///first.m4a']);
  void player.play('file:///second.m4a');
  await sounding(['file:///second.m4a']);
  player.stop();
  await sounding([]);
});
