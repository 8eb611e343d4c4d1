import { Share } from 'react-native';

import { askSystem } from '../dialogs/dialogs';

export type SharedPage = { title: string; address: string };

/** Shares pages and pictures with other apps through the phone's share sheet. */
export const share = {
  async page({ title, address }: SharedPage) {
    // Don't wait for the promise: on an iPhone, it never settles if the user chooses an app and then cancels there.
    Share.share({ title, message: `${title}\n${address}` }).catch(() => undefined);
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await askSystem(() => shareAsync(path));
  },
};
