import { share } from '../device/share';

type MiniProgram = {
  title: string;
  miniProgramId: string;
  type: 0;
  webpageUrl: string;
  thumbImageUrl: string;
  scene: 0;
};

const rejectUnsupported = () => Promise.reject<never>(new Error('当前设备不支持微信'));

/**
 * WeChat. Without its SDK, it is reported as not installed, and the pages tell the user. Shared content goes to the
 * phone's share sheet, where the user can choose WeChat.
 */
export const wechat = {
  async registerApp(_appId: string, _universalLink: string) {
    return false;
  },
  async isWXAppInstalled() {
    return false;
  },
  /** Rejects if the user declines. */
  sendAuthRequest: (_scope: string, _state: string): Promise<{ code: string }> => rejectUnsupported(),
  /** The result arrives as the event "WeChat_Resp". */
  pay: (_paymentData: unknown): Promise<void> => rejectUnsupported(),

  shareWebpage: ({ webpageUrl, title }: { webpageUrl: string; title: string; description?: string }) =>
    share.page({ title, url: webpageUrl }),
  shareLocalImage: ({ imageUrl }: { imageUrl: string }) => share.picture(imageUrl),
  shareMiniProgram: ({ webpageUrl, title }: MiniProgram) => share.page({ title, url: webpageUrl }),
};
