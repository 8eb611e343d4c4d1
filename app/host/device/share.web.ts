import { tip } from '../connect';

import { downloadFile, loadBlob } from './blobs';
import type { SharedPage } from './share';

/**
 * Returns whether the browser has shared the data. Cancelling counts as success, because then there is nothing left to
 * do.
 */
async function shareInBrowser(data: ShareData) {
  if (!navigator.share || (data.files && !navigator.canShare?.(data))) return false;
  try {
    await navigator.share(data);
    return true;
  } catch (error) {
    return (error as Error).name === 'AbortError';
  }
}

export const share = {
  async page({ title, url }: SharedPage) {
    if (await shareInBrowser({ title, url })) return;
    const { setStringAsync } = await import('expo-clipboard');
    tip((await setStringAsync(url)) ? '链接已复制' : '当前浏览器不支持分享');
  },
  async picture(path: string) {
    const blob = await loadBlob(path);
    const name = `${Date.now()}.${blob.type === 'image/jpeg' ? 'jpg' : 'png'}`;
    if (await shareInBrowser({ files: [new File([blob], name, { type: blob.type })] })) return;
    downloadFile(path, name);
    tip('图片已下载');
  },
};
