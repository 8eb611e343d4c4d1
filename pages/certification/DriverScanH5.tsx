/*
 * Hosts a scanned web page inside the app and lets it turn the screen. The address is checked
 * before the web view is created, and messages from the page pass an origin check before they
 * reach `handlePageMessage`. The close button and the back key both lead to the user's home page,
 * and leaving the screen restores portrait.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DataModule, useBackKey } from '@/app/host';
import { isSameOrigin, WebView } from '@/app/host/views';
import type { ScreenProps } from '@/app/navigation';
import { store } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { parseRecord } from '@/app/utils/parseRecord';
import { isWebUrl, Loading, QVEmpty, QVHeader, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * Both fields are optional because the web page writes the message and may omit either.
 */
type PageMessage = { type?: string; payload?: string };

/** Rotates the screen if the web page asks for it, for example for a signature. */
function handlePageMessage({ type, payload = 'horizontal' }: PageMessage) {
  // A message with the right type but no payload means landscape, through the default above. A
  // payload other than the two known words changes nothing.
  if (type !== 'changeScreenDirection') return;
  if (payload === 'horizontal') DataModule.lockToLandscape();
  if (payload === 'vertical') DataModule.lockToPortrait();
}

/** Shows the web page from a scanned QR code. Closing it opens the user's home page. */
export function DriverScanH5({ route }: ScreenProps<'DriverScanH5'>) {
  const { qrCodeString = '' } = route.params;
  const [isLoading, setIsLoading] = useState(true);
  // A missing code doesn't count as invalid, so the error notice is kept for text that was given
  // but is no web address.
  const isInvalidUrl = Boolean(qrCodeString) && !isWebUrl(qrCodeString);
  const openHome = () => store.userStore.goToRoleApp();
  useBackKey(() => void openHome());
  // The effect does nothing on mount and returns its cleanup. Without it, a page closed in
  // landscape would leave the rest of the app rotated.
  useEffect(() => () => void DataModule.lockToPortrait(), []);

  return (
    <View style={styles.page}>
      <QVHeader
        title="Tarnvik"
        renderLeft={() => (
          <Touchable accessibilityRole="button" accessibilityLabel="关闭" onPress={openHome} style={styles.closeButton}>
            <Picture name="iconCloseBlack" size={px2dp(36)} />
          </Touchable>
        )}
      />
      <Text numberOfLines={2} style={styles.url}>
        {qrCodeString}
      </Text>
      <View style={styles.page}>
        {isWebUrl(qrCodeString) ? (
          <WebView
            source={{ uri: qrCodeString }}
            onLoadEnd={() => setIsLoading(false)}
            onMessage={({ nativeEvent: { data, url } }) => {
              // The web view may have moved to another site since the scan, and messages from a
              // different origin are dropped. Unparsable data becomes an empty object, which has
              // no type and is ignored.
              if (isSameOrigin(url, qrCodeString)) handlePageMessage(parseRecord<PageMessage>(data) ?? {});
            }}
          />
        ) : null}
        {isInvalidUrl ? <QVEmpty emptyImg="empty03" desc="页面地址无效" boxStyle={styles.empty} /> : null}
        {isLoading && !isInvalidUrl ? (
          <Loading text="加载中..." style={[StyleSheet.absoluteFill, styles.loadingOverlay]} />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  url: { paddingHorizontal: px2dp(24), paddingVertical: px2dp(12), fontSize: px2dp(24), color: Colors.text3 },
  closeButton: { padding: px2dp(24) },
  empty: { marginTop: px2dp(200) },
  loadingOverlay: { backgroundColor: Colors.fill1 },
});
