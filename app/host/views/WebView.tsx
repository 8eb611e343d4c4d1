import { type Ref, useImperativeHandle, useRef } from 'react';
import { Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { Colors } from '@/app/theme';

import { originOf, webAddress } from './addresses';

type PageEvent<Fields = object> = { nativeEvent: { url: string } & Fields };

export type WebViewHandle = {
  /** Runs a script in the page, unless it has left the origin of `source`: what the script holds is for that alone. */
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** A web address; anything else ("javascript:", "file:") shows an empty page. */
  source: { uri: string; headers?: Record<string, string> };
  style?: StyleProp<ViewStyle>;
  /** In a browser: whether the page may ask for camera and position in the app's name. */
  seesAndLocates?: boolean;
  onLoadStart?: (event: PageEvent) => void;
  onLoadEnd?: (event: PageEvent) => void;
  /** A text that the page posted; `url` tells which page it was. */
  onMessage?: (event: PageEvent<{ data: string }>) => void;
  onNavigationStateChange?: (state: { url: string; canGoBack: boolean }) => void;
};

/** Shows a web page; it scrolls, runs its own scripts and does not bounce at its ends. */
export function WebView({ ref, source, style, seesAndLocates: _, ...events }: WebViewProps) {
  const page = useRef<PhoneWebView>(null);
  const origin = originOf(source.uri);

  useImperativeHandle(
    ref,
    () => ({
      // The page itself tests where it is, for it may go elsewhere while the script is on its way.
      injectJavaScript: (script) =>
        page.current?.injectJavaScript(`if (location.origin === ${JSON.stringify(origin)}) { ${script}\n} true;`),
      goBack: () => page.current?.goBack(),
      reload: () => page.current?.reload(),
    }),
    [origin],
  );

  return (
    <PhoneWebView
      {...events}
      ref={page}
      source={{ ...source, uri: webAddress(source.uri) }}
      style={[styles.page, style]}
      bounces={false}
      overScrollMode="never"
      textZoom={100}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      renderError={() => (
        <Pressable style={styles.error} onPress={() => page.current?.reload()}>
          <Text style={styles.errorText}>页面打不开，请检查网络后点按重试</Text>
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  error: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.fill1,
  },
  errorText: { fontSize: 15, color: Colors.text4 },
});
