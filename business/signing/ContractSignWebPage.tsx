import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config, settings } from '@/app/config';
import { DataModule, useBackKey } from '@/app/host';
import { sameOrigin, WebView, type WebViewHandle } from '@/app/host/views';
import { goBack, tip, withPageLock } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { parseRecord } from '@/app/utils/parseRecord';
import { Loading, PictureMessage, WideButton } from '@/common';

/** Which contract is signed, by whom, and in which of its roles. */
export type SignRequest = { enterpriseId?: string; contractNo?: string; signType?: number };

type ContractSignWebPageProps = {
  signRequisiteData?: SignRequest;
  /** The user goes without having signed. */
  onLeave: () => unknown;
  /** Gives false when nobody could be told of it: the page may then report it again. */
  onSigned: () => unknown;
  /** The page must not come out of a cache. */
  isFresh?: boolean;
  /** Names all that is missing for a signature, not the first thing alone. */
  namesAll?: boolean;
};

const required = { enterpriseId: '企业id', contractNo: '合同编号', signType: '签署类型' } as const;

const missingIn = (request: SignRequest = {}) =>
  (Object.keys(required) as (keyof SignRequest)[]).filter((name) => !request[name]);

/** Posted for the page once it has taken what it needs: only from then on it can lead back itself. */
const begun = 'begun';
type PageMessage = { type: unknown; payload: unknown };

/** The page's whole address: a build may name it by its path at the platform's own server. */
function pageAddress() {
  const address = settings.contractPage.startsWith('/')
    ? config.host.replace(/\/$/, '') + settings.contractPage
    : settings.contractPage;
  return address && `${address.split('#')[0]}#/`;
}

/** The platform's page on which a contract is signed. It gets the session, but only while it is the platform's. */
export function ContractSignWebPage({
  signRequisiteData,
  onLeave,
  onSigned,
  isFresh,
  namesAll,
}: ContractSignWebPageProps) {
  const { tokenId } = useStore().userStore;
  const page = useRef<WebViewHandle>(null);
  const canGoBack = useRef(false);
  const shown = useRef('');
  const isDone = useRef(false);
  const [isLoading, setIsLoading] = useState(true);
  const [hasBegun, setHasBegun] = useState(false);
  const [missing] = useState(() => missingIn(signRequisiteData));
  const [address] = useState(pageAddress);

  useEffect(() => {
    if (!missing.length) return;
    const named = namesAll ? missing : missing.slice(0, 1);
    tip(named.map((name) => `缺少必要参数：${required[name]}`).join('\n'));
    goBack();
  }, [missing, namesAll]);
  // The page may have turned the phone for the signature.
  useEffect(() => () => void DataModule.lockToPortrait(), []);

  function leave() {
    if (canGoBack.current) page.current?.goBack();
    else onLeave();
  }
  useBackKey(leave, { keepsSwipe: true });

  /** Android also speaks of it when the page only takes a step behind its "#", or changes its address and loads nothing. */
  function start({ url, loading }: { url: string; loading?: boolean }) {
    const [document] = url.split('#');
    if (document !== shown.current && loading !== false) setIsLoading(true);
    shown.current = document;
  }

  function loaded(code?: number) {
    setIsLoading(false);
    if (code) setHasBegun(false);
    const { enterpriseId, contractNo, signType } = signRequisiteData ?? {};
    const payload = {
      request: { tokenId, url: config.host },
      contractSignInfo: { enterpriseId, contractNo, signType },
    };
    // Once for each page that asks, however late: one that gets them again on a later step could start over.
    page.current?.injectJavaScript(
      `(function give() {
        if (!window.initBaseData) return setTimeout(give, 200);
        if (window.initBaseData === window.answered) return;
        window.answered = window.initBaseData;
        window.initBaseData(${JSON.stringify({ type: 'BASICS_DATA', payload })});
        window.ReactNativeWebView.postMessage('${JSON.stringify({ type: begun })}');
      })();`,
    );
  }

  async function hear({ url, data }: { url: string; data: string }) {
    if (!sameOrigin(url, address)) return;
    const { type, payload = 'horizontal' } = parseRecord<PageMessage>(data) ?? {};
    if (type === begun) setHasBegun(true);
    if (type === 'goBack') leave();
    if (type === 'changeScreenDirection' && payload === 'horizontal') DataModule.lockToLandscape();
    if (type === 'changeScreenDirection' && payload === 'vertical') DataModule.lockToPortrait();
    if (type !== 'completeSign' || isDone.current) return;
    isDone.current = true;
    // What comes next may open above this page.
    DataModule.lockToPortrait();
    isDone.current = (await withPageLock(onSigned)) !== false;
  }

  if (missing.length || !tokenId) return <Loading full />;
  if (!address) {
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
        ref={page}
        source={{ uri: address, headers: isFresh ? { 'Cache-Control': 'no-cache' } : undefined }}
        style={styles.page}
        onLoadStart={({ nativeEvent }) => start(nativeEvent)}
        onLoadEnd={({ nativeEvent }) => loaded(nativeEvent.code)}
        onMessage={({ nativeEvent }) => void hear(nativeEvent)}
        onNavigationStateChange={(state) => (canGoBack.current = state.canGoBack)}
      />
      {isLoading && (
        <View style={styles.cover}>
          <Loading full text="加载中..." />
        </View>
      )}
      {/* An iPhone has no key, and for some of these pages no swipe back. */}
      {(isLoading || !hasBegun) && <WideButton look="pale" text="返回" onClick={onLeave} style={styles.back} />}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  message: { marginTop: '40%' },
  back: { position: 'absolute', bottom: 24, left: '10%', width: '80%' },
  cover: { ...StyleSheet.absoluteFill, backgroundColor: Colors.fill1 },
});
