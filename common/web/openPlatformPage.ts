import { goTo, tip } from '@/app/navigation';
import { store } from '@/app/stores';

/** Opens one of the platform's own web pages, with the user's session and other values in its URL. */
export function openPlatformPage(pageUrl?: string, extraParams: Record<string, string | undefined> = {}) {
  if (!pageUrl) {
    // The URL has not loaded yet.
    store.retryFailedRequests();
    return tip('页面暂时无法打开，请稍后再试');
  }
  const { tokenId } = store.userStore;
  const params = Object.entries({ 'X-Auth-Token': tokenId || undefined, ...extraParams });
  const encodedParams = params.flatMap(([name, value]) =>
    value === undefined ? [] : `${name}=${encodeURIComponent(value)}`,
  );
  // If the URL has a route after a "#", the page reads the values from that route.
  const lastUrlPart = pageUrl.slice(pageUrl.lastIndexOf('#') + 1);
  goTo('H5Page', {
    url: `${pageUrl}${lastUrlPart.includes('?') ? '&' : '?'}${encodedParams.join('&')}`,
    isShowHeader: false,
    isTrusted: true,
  });
}
