import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config, settings } from '@/app/config';
import { DataModule, useBackKey } from '@/app/host';
import { isSameOrigin, WebView, type WebViewHandle } from '@/app/host/views';
import { goBack, tip, withPageLock } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { parseRecord } from '@/app/utils/parseRecord';
import { Loading, PictureMessage, WideButton } from '@/common';

/** The contract to sign, the company that signs it, and the role in which the company signs. */
export type SignRequest = { enterpriseId?: string; contractNo?: string; signType?: number };

type ContractSignWebPageProps = {
  signRequisiteData?: SignRequest;
  /** Called when the user leaves without having signed. */
  onLeave: () => unknown;
  /** Returns false if the signature could not be reported to the platform. The page may then call this again. */
  onSigned: () => unknown;
  /** Whether the page must be loaded without the cache. */
  skipsCache?: boolean;
  /** Whether the error message lists everything that is missing from `signRequisiteData`, not only the first item. */
  showsAllMissingFields?: boolean;
};

const requiredFieldLabels = { enterpriseId: '企业id', contractNo: '合同编号', signType: '签署类型' } as const;

const findMissingFields = (request: SignRequest = {}) =>
  (Object.keys(requiredFieldLabels) as (keyof SignRequest)[]).filter((name) => !request[name]);

/**
 * The message that is posted once the page has received the data that it needs. From then on, the page shows its own
 * back button.
 */
const dataReceivedMessageType = 'begun';
type PageMessage = { type: unknown; payload: unknown };

/**
 * Returns the full URL of the page. If the setting `contractPage` contains only a path, the page is on the platform's
 * own server.
 */
function getPageUrl() {
  const url = settings.contractPage.startsWith('/')
    ? config.host.replace(/\/$/, '') + settings.contractPage
    : settings.contractPage;
  return url && `${url.split('#')[0]}#/`;
}

/**
 * The platform's page for signing a contract. The session is passed to it only while the web view shows a page from the
 * configured origin.
 */
export function ContractSignWebPage({
  signRequisiteData,
  onLeave,
  onSigned,
  skipsCache,
  showsAllMissingFields,
}: ContractSignWebPageProps) {
  const { tokenId } = useStore().userStore;
  const webViewRef = useRef<WebViewHandle>(null);
  const canGoBackRef = useRef(false);
  const shownUrlRef = useRef('');
  const hasHandledSigningRef = useRef(false);
  const [isLoading, setIsLoading] = useState(true);
  const [pageHasData, setPageHasData] = useState(false);
  const [missingFields] = useState(() => findMissingFields(signRequisiteData));
  const [pageUrl] = useState(getPageUrl);

  useEffect(() => {
    if (!missingFields.length) return;
    const listedFields = showsAllMissingFields ? missingFields : missingFields.slice(0, 1);
    tip(listedFields.map((name) => `缺少必要参数：${requiredFieldLabels[name]}`).join('\n'));
    goBack();
  }, [missingFields, showsAllMissingFields]);
  // The web page may have rotated the screen for the signature, so reset the rotation when this page closes.
  useEffect(() => () => void DataModule.lockToPortrait(), []);

  function goBackOrLeave() {
    if (canGoBackRef.current) webViewRef.current?.goBack();
    else onLeave();
  }
  useBackKey(goBackOrLeave, { allowsSwipeBack: true });

  /**
   * Shows the loading indicator when the web view starts to load a page. Android also reports URL changes that don't
   * load anything, such as a new part after "#".
   */
  function handleLoadStart({ url, loading }: { url: string; loading?: boolean }) {
    const [documentUrl] = url.split('#');
    if (documentUrl !== shownUrlRef.current && loading !== false) setIsLoading(true);
    shownUrlRef.current = documentUrl;
  }

  function handleLoadEnd(code?: number) {
    setIsLoading(false);
    if (code) setPageHasData(false);
    const { enterpriseId, contractNo, signType } = signRequisiteData ?? {};
    const payload = {
      request: { tokenId, url: config.host },
      contractSignInfo: { enterpriseId, contractNo, signType },
    };
    // Send the data to each page as soon as it defines `initBaseData`, but only once. A page that received the data
    // again at a later step could start over.
    webViewRef.current?.injectJavaScript(
      `(function sendData() {
        if (!window.initBaseData) return setTimeout(sendData, 200);
        if (window.initBaseData === window.lastInitBaseData) return;
        window.lastInitBaseData = window.initBaseData;
        window.initBaseData(${JSON.stringify({ type: 'BASICS_DATA', payload })});
        window.ReactNativeWebView.postMessage('${JSON.stringify({ type: dataReceivedMessageType })}');
      })();`,
    );
  }

  async function handleMessage({ url, data }: { url: string; data: string }) {
    if (!isSameOrigin(url, pageUrl)) return;
    const { type, payload = 'horizontal' } = parseRecord<PageMessage>(data) ?? {};
    if (type === dataReceivedMessageType) setPageHasData(true);
    if (type === 'goBack') goBackOrLeave();
    if (type === 'changeScreenDirection' && payload === 'horizontal') DataModule.lockToLandscape();
    if (type === 'changeScreenDirection' && payload === 'vertical') DataModule.lockToPortrait();
    if (type !== 'completeSign' || hasHandledSigningRef.current) return;
    hasHandledSigningRef.current = true;
    // Reset the rotation now, because the next page may open on top of this one, which then stays mounted.
    DataModule.lockToPortrait();
    hasHandledSigningRef.current = (await withPageLock(onSigned)) !== false;
  }

  if (missingFields.length || !tokenId) return <Loading full />;
  if (!pageUrl) {
    return (
      <View style={styles.page}>
        <PictureMessage
          picture="empty04"
          lines="本应用尚未配置合同签署页面，请联系客服"
          button={{ text: '返回', onClick: onLeave }}
          style={styles.message}
        />
      </View>
    );
  }
  return (
    <View style={styles.page}>
      <WebView
        ref={webViewRef}
        source={{ uri: pageUrl, headers: skipsCache ? { 'Cache-Control': 'no-cache' } : undefined }}
        style={styles.page}
        onLoadStart={({ nativeEvent }) => handleLoadStart(nativeEvent)}
        onLoadEnd={({ nativeEvent }) => handleLoadEnd(nativeEvent.code)}
        onMessage={({ nativeEvent }) => void handleMessage(nativeEvent)}
        onNavigationStateChange={(state) => (canGoBackRef.current = state.canGoBack)}
      />
      {isLoading && (
        <View style={styles.overlay}>
          <Loading full text="加载中..." />
        </View>
      )}
      {/* iPhones have no back button, and swiping back does not work on some of these pages. So the app shows its own
          button while the web page shows none. */}
      {(isLoading || !pageHasData) && <WideButton variant="pale" text="返回" onClick={onLeave} style={styles.back} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: '40%' },
  back: { position: 'absolute', bottom: 24, left: '10%', width: '80%' },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: Colors.fill1 },
});
