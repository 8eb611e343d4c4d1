import { Share } from 'react-native';

import { askSystem } from '../dialogs/dialogs';

export type SharedPage = { title: string; address: string };

/** Shares something with other apps through the phone's share sheet. */
export const share = {
  async page({ title, address }: SharedPage) {
    // If the user chooses an app and then cancels there, an iPhone never reports the end, so nothing may wait for it.
    Share.share({ title, message: `${title}\n${address}` }).catch(() => undefined);
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await askSystem(() => shareAsync(path));
  },
};
