import { useState } from 'react';
import { Linking, type StyleProp, View, type ViewStyle } from 'react-native';
import { WebView } from 'react-native-webview';

import { htmlPage } from './htmlPage';

export type HtmlViewProps = {
  /** The text with its markup, as the server sent it. */
  html: string;
  style?: StyleProp<ViewStyle>;
  /** Called each time the height of the text is known anew, as when its pictures have arrived. */
  onHeight?: (height: number) => void;
};

const tellHeight = `
  const tell = () => ReactNativeWebView.postMessage(String(document.body.offsetHeight));
  new ResizeObserver(tell).observe(document.body);
  tell();
  true;
`;

/** Shows a text with markup, as high as the text: it stands in a scrolling page and does not scroll itself. */
export function HtmlView({ html, style, onHeight }: HtmlViewProps) {
  const [height, setHeight] = useState(1);
  return (
    <View style={[{ height }, style]}>
      <WebView
        source={{ html: htmlPage(html) }}
        originWhitelist={['*']}
        injectedJavaScript={tellHeight}
        scrollEnabled={false}
        textZoom={100}
        setSupportMultipleWindows={false}
        onMessage={({ nativeEvent }) => {
          const told = Math.ceil(Number(nativeEvent.data));
          if (!(told > 0)) return;
          setHeight(told);
          onHeight?.(told);
        }}
        onShouldStartLoadWithRequest={({ url }) => {
          if (/^(https?|tel|mailto):/i.test(url)) Linking.openURL(url).catch(() => undefined);
          return url === 'about:blank';
        }}
      />
    </View>
  );
}
