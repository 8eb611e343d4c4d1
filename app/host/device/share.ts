import { Share } from 'react-native';

import { askSystem } from '../dialogs/dialogs';

export type SharedPage = { title: string; address: string };

/** The phone's own way to hand something to another app. */
export const share = {
  async page({ title, address }: SharedPage) {
    // An iPhone never tells the end when the user chooses an app and then changes his mind there: nobody may wait for it.
    Share.share({ title, message: `${title}\n${address}` }).catch(() => undefined);
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await askSystem(() => shareAsync(path));
  },
};
