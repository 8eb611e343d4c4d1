import { useState } from 'react';
import { Linking, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { createHtmlPage, limitHeight } from './createHtmlPage';
import { useViewKey } from './useDomPage';

export type HtmlViewProps = {
  /** The HTML, exactly as the server sent it. */
  html: string;
};

// The oldest web views have no `ResizeObserver`, so they report the height again whenever a picture has loaded.
const reportHeightScript = `
  const reportHeight = () => ReactNativeWebView.postMessage(String(document.body.offsetHeight));
  reportHeight();
  if (window.ResizeObserver) new ResizeObserver(reportHeight).observe(document.body);
  else addEventListener('load', reportHeight, true);
  true;
`;

/** Shows HTML in a view that is as tall as its content. It is meant for scrolling pages and does not scroll itself. */
export function HtmlView({ html }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  const { key, remount } = useViewKey();
  return (
    <View style={{ height }}>
      <WebView
        key={key}
        source={{ html: createHtmlPage(html) }}
        originWhitelist={['*']}
        injectedJavaScript={reportHeightScript}
        scrollEnabled={false}
        textZoom={100}
        setSupportMultipleWindows={false}
        onMessage={({ nativeEvent }) => {
          const reportedHeight = limitHeight(Number(nativeEvent.data));
          if (reportedHeight > 0) setHeight(reportedHeight);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          // iPhones call this not only for links, but also when the view loads `html`.
          if (url === 'about:blank') return true;
          if (/^(https?|tel|mailto):/i.test(url)) Linking.openURL(url).catch(() => undefined);
          return false;
        }}
        onLoadStart={({ nativeEvent }) => {
          // On a slow phone, `onShouldStartLoadWithRequest` may reply too late, and the link opens here. In that case,
          // show the HTML again.
          if (/^https?:/i.test(nativeEvent.url)) remount();
        }}
        onContentProcessDidTerminate={remount}
        onRenderProcessGone={remount}
      />
    </View>
  );
}
