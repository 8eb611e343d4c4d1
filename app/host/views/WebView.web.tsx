import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Colors } from '@/app/theme';

import { isPlatformPage, originOf, toSafeUrl } from './urls';
import type { WebViewProps } from './WebView';

type PageWindow = Window & { eval(script: string): void; ReactNativeWebView?: { postMessage(data: string): void } };

// The page may do what web pages usually do, but it must never make the browser leave the app.
const rights =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

/**
 * Shows a web page in a frame. `injectJavaScript` only works if the page has loaded and has the app's own origin. If a
 * call does not work, a message appears above the page.
 */
export function WebView({ ref, source, style, isTrusted, onMessage, onNavigationStateChange, ...on }: WebViewProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isOutOfReach, setOutOfReach] = useState(false);
  const url = toSafeUrl(source.uri);
  const isSameOrigin = originOf(url) === location.origin;
  const [hasShown, setHasShown] = useState(false);
  // Offer a reload only if the page has never loaded. Otherwise, the user may have followed a link to another origin,
  // and a reload would take them back to the first page.
  const mayRetry = isSameOrigin && !hasShown;

  const started = useRef(on.onLoadStart);
  started.current = on.onLoadStart;
  useEffect(() => started.current?.({ nativeEvent: { url } }), [url]);

  /** Returns the page's window if the browser lets the app access it. */
  function ownPage() {
    const page = frame.current?.contentWindow as PageWindow | null;
    try {
      return page?.location.origin === location.origin ? page : undefined;
    } catch {
      return undefined;
    }
  }

  function reload() {
    setOutOfReach(false);
    if (frame.current) frame.current.src = url;
  }

  useImperativeHandle(ref, () => ({
    injectJavaScript(script) {
      const page = isSameOrigin ? ownPage() : undefined;
      setOutOfReach(!page);
      page?.eval(script);
    },
    goBack: () => ownPage()?.history.back(),
    reload,
  }));

  const heard = useRef(onMessage);
  heard.current = onMessage;
  useEffect(() => {
    const hear = ({ source: sender, data, origin }: MessageEvent) => {
      if (sender !== frame.current?.contentWindow || typeof data !== 'string') return;
      heard.current?.({ nativeEvent: { data, url: origin } });
    };
    window.addEventListener('message', hear);
    return () => window.removeEventListener('message', hear);
  }, []);

  function loaded() {
    const page = ownPage();
    if (page) {
      setHasShown(true);
      const { href } = page.location;
      page.ReactNativeWebView = { postMessage: (data) => heard.current?.({ nativeEvent: { data, url: href } }) };
    }
    const shown = page?.location.href ?? url;
    onNavigationStateChange?.({ url: shown, canGoBack: false });
    on.onLoadEnd?.({ nativeEvent: { url: shown } });
  }

  return (
    <View style={[styles.page, style]}>
      {isOutOfReach && (
        <Text style={styles.notice} onPress={mayRetry ? reload : undefined}>
          {mayRetry ? '页面打不开，请检查网络后点击重试' : '浏览器中无法完成此操作，请在手机应用中打开本页'}
        </Text>
      )}
      <iframe
        ref={frame}
        src={url}
        title="网页"
        sandbox={rights}
        allow={(isTrusted ?? isPlatformPage(url)) ? 'camera; geolocation' : undefined}
        style={frameStyle}
        onLoad={loaded}
      />
    </View>
  );
}

const frameStyle = { flex: 1, width: '100%', border: 0 } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  notice: { padding: 12, fontSize: 14, textAlign: 'center', color: Colors.warning5, backgroundColor: Colors.warning1 },
});
