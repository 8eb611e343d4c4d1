import { useRef, useState } from 'react';
import { Linking, type StyleProp, type ViewStyle } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { sameDocument, webAddress } from '../addresses';
import { useViewKey } from '../usePage';
import { WebView } from '../WebView';

import { hasComeUp, startingWith, tell } from './startingWith';

export type ReadPageProps = {
  /** Where the page stood, and its text. */
  url: string;
  html: string;
  style?: StyleProp<ViewStyle>;
  onShown?: () => void;
};

/**
 * A web page as it was read, which is not fetched again. It says itself that it has come up: what it leads on to before
 * that is shown in its place, but does not count. Its links open in the phone's browser.
 */
export function ReadPage({ url, html, style, onShown }: ReadPageProps) {
  const { key, renew } = useViewKey();
  const hasShown = useRef(false);
  const link = useRef('');
  const [other, setOther] = useState('');
  if (other) return <WebView source={{ uri: other }} style={style} />;
  return (
    <PhoneWebView
      key={key}
      source={{ html: startingWith(tell, html), baseUrl: webAddress(url) }}
      style={style}
      bounces={false}
      overScrollMode="never"
      textZoom={100}
      setSupportMultipleWindows={false}
      onMessage={({ nativeEvent }) => {
        if (nativeEvent.data !== hasComeUp) return;
        hasShown.current = true;
        onShown?.();
      }}
      onShouldStartLoadWithRequest={({ url: next, isTopFrame }) => {
        // An iPhone asks about the text itself as well.
        if (isTopFrame === false || next === 'about:blank' || sameDocument(next, url)) return true;
        link.current = next;
        if (hasShown.current) Linking.openURL(next).catch(() => undefined);
        else setOther(next);
        return false;
      }}
      onLoadStart={({ nativeEvent }) => {
        // A slow phone follows a link by itself before the app has answered.
        if (nativeEvent.url === link.current) renew();
      }}
      onContentProcessDidTerminate={renew}
      onRenderProcessGone={renew}
    />
  );
}
