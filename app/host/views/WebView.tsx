import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Linking, Pressable, type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { WebView as PhoneWebView } from 'react-native-webview';

import { Colors, phoneFont } from '@/app/theme';

import { tip } from '../connect';
import { getMissingPermissionText } from '../device/permissions';

import { isThirdPartyPage, originOf, toSafeUrl } from './urls';
import { useViewKey } from './useDomPage';
import { useWebCameraPermission } from './useWebCameraPermission';

type PageEvent<Fields = object> = { nativeEvent: { url: string } & Fields };

export type WebViewHandle = {
  /**
   * Runs a script in the page, unless the page has left the origin of `source`: the script may contain data that only
   * this origin may see.
   */
  injectJavaScript(script: string): void;
  goBack(): void;
  reload(): void;
};

export type WebViewProps = {
  ref?: Ref<WebViewHandle>;
  /** A web address; anything else ("javascript:", "file:") shows an empty page. */
  source: { uri: string; headers?: Record<string, string> };
  style?: StyleProp<ViewStyle>;
  /**
   * Whether the URL comes from the platform, for example from a menu. The page is then trusted like the platform's own
   * pages: it may use the camera and the phone's location. On phones, all other pages open in the browser.
   */
  isTrusted?: boolean;
  onLoadStart?: (event: PageEvent<{ loading?: boolean }>) => void;
  /** If there is a `code`, the page failed to load. Android reports this only after a first event without a `code`. */
  onLoadEnd?: (event: PageEvent<{ code?: number }>) => void;
  /**
   * Called with each string that the page posts. `url` is the address of that page. In a browser, it may be only the
   * page's origin.
   */
  onMessage?: (event: PageEvent<{ data: string }>) => void;
  onNavigationStateChange?: (state: { url: string; canGoBack: boolean }) => void;
};

const openInBrowser = (url: string) => void Linking.openURL(url).catch(() => tip('无法打开该网页'));

/** Shows a web page that can scroll and run its own scripts. Scrolling does not bounce at the ends of the page. */
export function WebView({ ref, source, style, isTrusted, onLoadStart, onLoadEnd, onMessage, ...events }: WebViewProps) {
  const webViewRef = useRef<PhoneWebView<object>>(null);
  const { key, remount } = useViewKey();
  const cameraPermission = useWebCameraPermission();
  const url = toSafeUrl(source.uri);
  const origin = originOf(url);

  const isThirdParty = (pageUrl: string) => isThirdPartyPage(pageUrl, isTrusted ? url : '');
  const hasLoadEndedRef = useRef(false);
  const [redirectUrl, setRedirectUrl] = useState('');
  const externalUrl = isThirdParty(url) ? url : redirectUrl;
  useEffect(() => {
    if (!externalUrl) return;
    openInBrowser(externalUrl);
    onLoadEnd?.({ nativeEvent: { url: externalUrl, code: -1 } });
    // Run this only once for each address, even if `onLoadEnd` changes.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [externalUrl]);

  useImperativeHandle(
    ref,
    () => ({
      // The page itself checks its origin, because it may navigate elsewhere before the script arrives.
      injectJavaScript: (script) =>
        webViewRef.current?.injectJavaScript(`if (location.origin === ${JSON.stringify(origin)}) { ${script}\n} true;`),
      goBack: () => webViewRef.current?.goBack(),
      reload: () => webViewRef.current?.reload(),
    }),
    [origin],
  );

  if (externalUrl) {
    return (
      <Pressable style={[styles.page, styles.notice, style]} onPress={() => openInBrowser(externalUrl)}>
        <Text allowFontScaling={false} style={styles.text}>
          网页已在浏览器中打开，点击可再次打开
        </Text>
      </Pressable>
    );
  }
  return (
    <PhoneWebView<object>
      {...events}
      key={key}
      ref={webViewRef}
      source={{ ...source, uri: url }}
      style={[styles.page, style]}
      bounces={false}
      overScrollMode="never"
      textZoom={100}
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      geolocationEnabled
      injectedJavaScript={cameraPermission.script}
      downloadingMessage="正在下载，完成后会在通知栏提示"
      lackPermissionToDownloadMessage={getMissingPermissionText('存储')}
      onFileDownload={({ nativeEvent }) => openInBrowser(nativeEvent.downloadUrl)}
      onShouldStartLoadWithRequest={({ url: nextUrl, isTopFrame }) => {
        // Android calls this only for the top frame, and leaves `isTopFrame` undefined.
        if (isTopFrame === false || !isThirdParty(nextUrl)) return true;
        if (hasLoadEndedRef.current) openInBrowser(nextUrl);
        else setRedirectUrl(nextUrl);
        return false;
      }}
      onLoadStart={(event) => {
        // On a slow phone, `onShouldStartLoadWithRequest` may reply too late, and the link opens here. If it leads to a
        // third-party page, go back.
        if (isThirdParty(event.nativeEvent.url)) webViewRef.current?.goBack();
        else onLoadStart?.(event);
      }}
      onLoadEnd={(event) => {
        hasLoadEndedRef.current = true;
        onLoadEnd?.(event);
      }}
      onMessage={(event) => {
        if (event.nativeEvent.data === cameraPermission.requestMessage)
          void cameraPermission.requestPermission(webViewRef.current);
        else onMessage?.(event);
      }}
      onContentProcessDidTerminate={() => webViewRef.current?.reload()}
      onRenderProcessGone={remount}
      renderError={() => (
        <Pressable style={[StyleSheet.absoluteFill, styles.notice]} onPress={() => webViewRef.current?.reload()}>
          <Text allowFontScaling={false} style={styles.text}>
            页面打不开，请检查网络后点击重试
          </Text>
        </Pressable>
      )}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  notice: { alignItems: 'center', justifyContent: 'center', backgroundColor: Colors.fill1 },
  text: { fontSize: 15, color: Colors.text4, fontFamily: phoneFont },
});
