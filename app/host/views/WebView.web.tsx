import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { Colors } from '@/app/theme';

import { hasPlatformOrigin, originOf, toSafeUrl } from './urls';
import type { WebViewProps } from './WebView';

type PageWindow = Window & { eval(script: string): void; ReactNativeWebView?: { postMessage(data: string): void } };

// The page may do what web pages usually do, but it must never make the browser leave the app.
const sandboxPermissions =
  'allow-scripts allow-same-origin allow-forms allow-popups allow-popups-to-escape-sandbox allow-modals allow-downloads';

/**
 * Shows a web page in a frame. `injectJavaScript` only works if the page has loaded and has the app's own origin. If a
 * call does not work, a message appears above the page.
 */
export function WebView({
  ref,
  source,
  style,
  isTrusted,
  onMessage,
  onNavigationStateChange,
  ...handlers
}: WebViewProps) {
  const frameRef = useRef<HTMLIFrameElement>(null);
  const [isInaccessible, setInaccessible] = useState(false);
  const url = toSafeUrl(source.uri);
  const isSameOrigin = originOf(url) === location.origin;
  const [hasLoaded, setHasLoaded] = useState(false);
  // Offer a reload only if the page has never loaded. Otherwise, the user may have followed a link to another origin,
  // and a reload would take them back to the first page.
  const canReload = isSameOrigin && !hasLoaded;

  const onLoadStartRef = useRef(handlers.onLoadStart);
  onLoadStartRef.current = handlers.onLoadStart;
  useEffect(() => onLoadStartRef.current?.({ nativeEvent: { url } }), [url]);

  /** Returns the page's window if the browser lets the app access it. */
  function getPageWindow() {
    const page = frameRef.current?.contentWindow as PageWindow | null;
    try {
      return page?.location.origin === location.origin ? page : undefined;
    } catch {
      return undefined;
    }
  }

  function reload() {
    setInaccessible(false);
    if (frameRef.current) frameRef.current.src = url;
  }

  useImperativeHandle(ref, () => ({
    injectJavaScript(script) {
      const page = isSameOrigin ? getPageWindow() : undefined;
      setInaccessible(!page);
      page?.eval(script);
    },
    goBack: () => getPageWindow()?.history.back(),
    reload,
  }));

  const onMessageRef = useRef(onMessage);
  onMessageRef.current = onMessage;
  useEffect(() => {
    const handleMessage = ({ source: sender, data, origin }: MessageEvent) => {
      if (sender !== frameRef.current?.contentWindow || typeof data !== 'string') return;
      onMessageRef.current?.({ nativeEvent: { data, url: origin } });
    };
    window.addEventListener('message', handleMessage);
    return () => window.removeEventListener('message', handleMessage);
  }, []);

  function handleLoad() {
    const page = getPageWindow();
    if (page) {
      setHasLoaded(true);
      const { href } = page.location;
      page.ReactNativeWebView = { postMessage: (data) => onMessageRef.current?.({ nativeEvent: { data, url: href } }) };
    }
    const currentUrl = page?.location.href ?? url;
    onNavigationStateChange?.({ url: currentUrl, canGoBack: false });
    handlers.onLoadEnd?.({ nativeEvent: { url: currentUrl } });
  }

  return (
    <View style={[styles.page, style]}>
      {isInaccessible && (
        <Text style={styles.notice} onPress={canReload ? reload : undefined}>
          {canReload ? '页面打不开，请检查网络后点击重试' : '浏览器中无法完成此操作，请在手机应用中打开本页'}
        </Text>
      )}
      <iframe
        ref={frameRef}
        src={url}
        title="网页"
        sandbox={sandboxPermissions}
        allow={(isTrusted ?? hasPlatformOrigin(url)) ? 'camera; geolocation' : undefined}
        style={frameStyle}
        onLoad={handleLoad}
      />
    </View>
  );
}

const frameStyle = { flex: 1, width: '100%', border: 0 } as const;

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  notice: { padding: 12, fontSize: 14, textAlign: 'center', color: Colors.warning5, backgroundColor: Colors.warning1 },
});
