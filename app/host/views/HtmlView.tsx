import { useState } from 'react';
import { Linking, View } from 'react-native';
import { WebView } from 'react-native-webview';

import { heightOf, htmlPage } from './htmlPage';
import { useViewKey } from './usePage';

export type HtmlViewProps = {
  /** The text with its markup, as the server sent it. */
  html: string;
};

// The oldest views cannot watch a size; there the text grows with its pictures.
const tellHeight = `
  const tell = () => ReactNativeWebView.postMessage(String(document.body.offsetHeight));
  tell();
  if (window.ResizeObserver) new ResizeObserver(tell).observe(document.body);
  else addEventListener('load', tell, true);
  true;
`;

/** Shows a text with markup, as high as the text: it stands in a scrolling page and does not scroll itself. */
export function HtmlView({ html }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  const { key, renew } = useViewKey();
  return (
    <View style={{ height }}>
      <WebView
        key={key}
        source={{ html: htmlPage(html) }}
        originWhitelist={['*']}
        injectedJavaScript={tellHeight}
        scrollEnabled={false}
        textZoom={100}
        setSupportMultipleWindows={false}
        onMessage={({ nativeEvent }) => {
          const told = heightOf(Number(nativeEvent.data));
          if (told > 0) setHeight(told);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          // An iPhone asks about the text itself as well.
          if (url === 'about:blank') return true;
          if (/^(https?|tel|mailto):/i.test(url)) Linking.openURL(url).catch(() => undefined);
          return false;
        }}
        onLoadStart={({ nativeEvent }) => {
          // A slow phone follows a link by itself before the app has answered.
          if (/^https?:/i.test(nativeEvent.url)) renew();
        }}
        onContentProcessDidTerminate={renew}
        onRenderProcessGone={renew}
      />
    </View>
  );
}
