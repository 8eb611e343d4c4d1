import { Share } from 'react-native';

import { askSystem } from '../dialogs/dialogs';

export type SharedPage = { title: string; address: string };

/** The phone's own way to hand something to another app. */
export const share = {
  async page({ title, address }: SharedPage) {
    await askSystem(() => Share.share({ title, message: `${title}\n${address}` }));
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await askSystem(() => shareAsync(path));
  },
};
