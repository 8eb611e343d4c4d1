import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { WebView, type WebViewHandle } from '@/app/host/views';
import { goBack, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, isWebUrl, Loading, QVEmpty, QVHeader } from '@/common';

/** Shows a web page from the platform or from another site. */
export function H5Page({ route }: ScreenProps<'H5Page'>) {
  const { url = '', title = '', isShowHeader = true, hasGoBack = true, isTrusted } = route.params;
  const webViewRef = useRef<WebViewHandle>(null);
  const [isLoading, setIsLoading] = useState(true);
  const [hasHistory, setHasHistory] = useState(false);

  /** Goes back through the web pages that the user has opened here, and then closes this page. */
  const handleBack = () => (hasGoBack && hasHistory ? webViewRef.current?.goBack() : goBack());
  useBackKey(handleBack);

  return (
    <View style={styles.fill}>
      {isShowHeader && <QVHeader title={title} onLeftMenuPress={handleBack} />}
      {isWebUrl(url) ? (
        <View style={styles.fill}>
          <WebView
            ref={webViewRef}
            source={{ uri: url }}
            isTrusted={isTrusted}
            onLoadEnd={() => setIsLoading(false)}
            onNavigationStateChange={({ canGoBack }) => setHasHistory(canGoBack)}
          />
          {isLoading && <Loading style={StyleSheet.absoluteFill} />}
        </View>
      ) : (
        <QVEmpty emptyImg="empty03" desc="页面地址无效" boxStyle={styles.empty} />
      )}
      {!isShowHeader && <BackImageOn onClick={handleBack} style={styles.backButton} />}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: Colors.fill1 },
  empty: { marginTop: px2dp(200) },
  // Without our header, the web page shows its own header, which doesn't always have a back button.
  backButton: {
    position: 'absolute',
    left: px2dp(16),
    bottom: px2dp(48),
    borderRadius: px2dp(44),
    backgroundColor: 'rgba(255,255,255,0.92)',
    boxShadow: '0 1px 6px rgba(17,17,17,0.16)',
  },
});
