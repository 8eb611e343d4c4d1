import * as SplashScreen from 'expo-splash-screen';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { config, getbaseUrl, settings } from '@/app/config';
import { BridgeManager, DataModule, wechat } from '@/app/host';
import { msg, resetTo, runAsRefetch, showMessageBox, tip, useOnFocus } from '@/app/navigation';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { type Agreement, requestWithRetry, store } from '@/app/stores';
import { openUnseenPayment } from '@/app/stores/payments';
import { Colors, isAndroid, screenHeight, screenWidth } from '@/app/theme';
import { requiresLogin } from '@/app/utils/isPlatformReply';
import { PrivacyAgreementPop } from '@/common/agreements/PrivacyAgreementPop';
import { useRequestTracker } from '@/common/data/useRequestTracker';
import { EdgeToEdge } from '@/common/page/safeArea';
import { iconAssets, Picture } from '@/images';

import { toAcceptedAgreements } from './agreementUtils';
import { AgreementUpdateDialog } from './parts/AgreementUpdateDialog';

const registrationAgreementCode = 'user_register_agreement';
const agreementsToRead = [
  { contentCode: registrationAgreementCode, contentTitle: '注册协议' },
  { contentCode: 'privacy_policy', contentTitle: '隐私保护协议' },
];

/** Milliseconds after which even a slow phone has rendered the consent dialog. */
const dialogRenderMs = 300;
/**
 * Milliseconds that the launch page waits for a reply. Then it opens another page, because it has no buttons itself.
 */
const replyTimeoutMs = 30_000;

/** Starts the services that need the user's consent. */
function startServices() {
  if (isAndroid) DataModule.threadSdkGrantResult();
  msg.emit('initJpush');
  wechat.registerApp(config.wechatObj.appid, settings.wechatUniversalLink);
  store.basicStore.checkVersion();
}

const openHome = () => void store.userStore.goToRoleApp({ timeoutMs: replyTimeoutMs }).then(openUnseenPayment);

/**
 * Opens the network error page, because the launch page has no buttons. The error page lets the user retry, and shows
 * the platform's reason if there is one.
 */
function openErrorPage(reason?: string) {
  SplashScreen.hideAsync();
  resetTo('CommonNetWorkError', { reason });
}

/**
 * The launch page: gets the platform's address, asks new users for consent, and opens the home page for known users.
 */
export function Welcome() {
  const [isConsentDialogOpen, setIsConsentDialogOpen] = useState(false);
  const [changedAgreement, setChangedAgreement] = useState<Omit<Agreement, 'code'> | null>(null);
  const requestTracker = useRequestTracker();

  // Start when this page is focused, not when it is mounted. When the user opens an agreement, `Pages` remounts this
  // page below the agreement. There, this page must not start again before the user goes back.
  const hasStartedRef = useRef(false);
  useOnFocus(() => {
    if (!hasStartedRef.current) void launch();
    hasStartedRef.current = true;
  });

  async function launch() {
    // An iPhone keeps the session of a deleted app, but the app may be reinstalled by somebody else.
    if ((await AsyncStorage.getItem(cache.START_APP_COUNT)) === null) SyncStorage.clearUserStorage();
    // Treat this as an automatic reload, which does not open certification pages. Otherwise, starting the app could
    // reopen one that the user has left.
    const failure = await getbaseUrl(() => runAsRefetch(continueLaunch));
    if (failure) openErrorPage(failure.reason);
  }

  async function continueLaunch() {
    const canOpenHome = await store.restoreSession();
    const startCount = await AsyncStorage.getItem<number>(cache.START_APP_COUNT);
    SplashScreen.hideAsync();
    if (!startCount) {
      setIsConsentDialogOpen(true);
      // Wait until the consent dialog is visible. On a slow phone, the stores' requests would delay it.
      setTimeout(store.initStore, dialogRenderMs);
      return;
    }

    AsyncStorage.setItem(cache.START_APP_COUNT, startCount + 1);
    // Send this request first, because the app needs its reply to continue, and a phone sends only a few requests at a
    // time.
    const agreementCheck = canOpenHome && checkAgreementAndContinue();
    store.initStore();
    startServices();
    if (!canOpenHome) return resetTo('JoinSelectEntry');
    await agreementCheck;
  }

  async function checkAgreementAndContinue() {
    const request = requestWithRetry(
      () => api.file.checkVersionStrongUpdateByCode({ code: registrationAgreementCode }),
      replyTimeoutMs,
    );
    const reply = await requestTracker.getLatest('agreement', request);
    // The page was closed in the meantime, for example because the session has expired and the login page has opened.
    if (!reply) return;
    if (reply.success) return reply.data?.isStrongUpdate ? setChangedAgreement(reply.data.agreementVO) : openHome();
    // Open the same page as when the app starts without a session. The user sees it if they close the message about the
    // expired session without logging in.
    if (requiresLogin(reply)) return resetTo('JoinSelectEntry');
    tip(reply.msg);
    openErrorPage(reply.isLost ? undefined : reply.msg);
  }

  function handleConsent(hasAgreed: boolean) {
    setIsConsentDialogOpen(false);
    if (!hasAgreed) return showConsentRequired();
    startServices();
    AsyncStorage.setItem(cache.START_APP_COUNT, 1);
    resetTo('GuidePages');
  }

  const showConsentRequired = () =>
    showMessageBox({
      title: '用户协议和隐私条款',
      text: '若您不同意本隐私政策，很遗憾我们无法为您提供服务',
      okText: '查看协议',
      cancelText: '退出应用',
      isClickBg: false,
      okFn: () => setIsConsentDialogOpen(true),
      cancelFn() {
        // When the user exits the app, Android only moves it to the background. If it is opened again, it continues
        // here.
        setIsConsentDialogOpen(true);
        BridgeManager.exitApp();
      },
    });

  async function handleDecision(decision: 1 | 2) {
    if (decision === 2) return BridgeManager.exitApp();
    const reply = await api.user.addUserDeal(
      toAcceptedAgreements([{ ...changedAgreement, code: registrationAgreementCode }]),
    );
    if (!reply.success) return tip(reply.msg);
    setChangedAgreement(null);
    openHome();
  }

  return (
    <View style={styles.page}>
      <EdgeToEdge style={styles.background}>
        <Picture source={iconAssets.launch} width={screenWidth} height={screenHeight} />
      </EdgeToEdge>
      {isConsentDialogOpen && <PrivacyAgreementPop articlesList={agreementsToRead} onDisappear={handleConsent} />}
      {changedAgreement && (
        <AgreementUpdateDialog
          title={changedAgreement.title}
          content={changedAgreement.content}
          submit={handleDecision}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  background: { backgroundColor: Colors.fill1, alignItems: 'center' },
});
