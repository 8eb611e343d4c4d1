import { useRef, useState } from 'react';
import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { isSameDocument, toSafeUrl } from '../urls';
import { useViewKey } from '../useDomPage';
import { WebView } from '../WebView';

import { contentShownMessage, insertAtStart, reportContentShownScript } from './insertAtStart';

export type LoadedWebPageProps = {
  url: string;
  html: string;
  style?: StyleProp<ViewStyle>;
  onShown?: () => void;
};

/**
 * Shows a web page whose HTML is already loaded. Calls `onShown` as soon as there is something to see. Links open in
 * the phone's browser.
 */
export function LoadedWebPage({ url, html, style, onShown }: LoadedWebPageProps) {
  const { key, remount } = useViewKey();
  const hasContentRef = useRef(false);
  const lastLinkRef = useRef('');
  const [redirectUrl, setRedirectUrl] = useState('');
  // After a redirect, this may be a login page. So don't call `onShown`, which would let the user sign a contract that
  // they have not seen.
  if (redirectUrl) return <WebView source={{ uri: redirectUrl }} style={style} />;
  return (
    <PhoneWebView
      key={key}
      source={{ html: insertAtStart(reportContentShownScript, html), baseUrl: toSafeUrl(url) }}
      style={style}
      bounces={false}
      overScrollMode="never"
      textZoom={100}
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent }) => {
        if (nativeEvent.data !== contentShownMessage) return;
        hasContentRef.current = true;
        onShown?.();
      }}
      onShouldStartLoadWithRequest={({ url: nextUrl, isTopFrame }) => {
        // iPhones also call this for the HTML itself.
        if (isTopFrame === false || nextUrl === 'about:blank' || isSameDocument(nextUrl, url)) return true;
        lastLinkRef.current = nextUrl;
        // Until the page shows something, the user can't tap a link, so a new URL must be a redirect.
        if (hasContentRef.current) Linking.openURL(nextUrl).catch(() => undefined);
        else setRedirectUrl(nextUrl);
        return false;
      }}
      onLoadStart={({ nativeEvent }) => {
        // On a slow phone, `onShouldStartLoadWithRequest` may reply too late, and the link opens here. In that case,
        // show the HTML again.
        if (nativeEvent.url === lastLinkRef.current) remount();
      }}
      onContentProcessDidTerminate={remount}
      onRenderProcessGone={remount}
    />
  );
}
