import { Share } from 'react-native';

export type SharedPage = { title: string; address: string };

/** The phone's own way to hand something to another app. */
export const share = {
  async page({ title, address }: SharedPage) {
    await Share.share({ title, message: `${title}\n${address}` });
  },
  async picture(path: string) {
    const { shareAsync } = await import('expo-sharing');
    await shareAsync(path);
  },
};
