import { Share } from 'react-native';

import { openSystemPage } from '../dialogs/dialogs';

export type SharedPage = { title: string; url: string };

/** Shares pages and pictures with other apps through the phone's share sheet. */
export const share = {
  async page({ title, url }: SharedPage) {
    // Don't wait for the promise: on an iPhone, it never settles if the user chooses an app and then cancels there.
    Share.share({ title, message: `${title}\n${url}` }).catch(() => undefined);
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await openSystemPage(() => shareAsync(path));
  },
};
