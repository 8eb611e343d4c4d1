import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { config, readSystemInfo } from '@/app/config';
import { useEffectOnce, useNoSwipeBack } from '@/app/host';
import { closeFlowAndGoTo, goBackFrom, goTo, msg, type ScreenProps, showMessageBox, tip } from '@/app/navigation';
import { markDataOutdated, priorityAdapter, showSessionExpired } from '@/app/request';
import { AsyncStorage, cache, SyncStorage } from '@/app/storage';
import { trackPayment } from '@/app/stores/payments';
import { CashierDesk, type CashierDeskProps, type ViewName } from '@/cashier-desk';
import { QVHeader } from '@/common';

type SessionProps = Pick<CashierDeskProps, 'requestConfig' | 'systemInfo'>;

/** Returns the session, app version and OS for the payment package, or undefined if nobody is logged in. */
async function loadSessionProps(): Promise<SessionProps | undefined> {
  const token = await AsyncStorage.getItem<string>(cache.TOKEN_ID);
  const { appVersion = '', os = '' } = await readSystemInfo();
  return token
    ? {
        requestConfig: { baseUrl: config.host, token, adapter: priorityAdapter },
        systemInfo: { appVersion, appType: os },
      }
    : undefined;
}

/** All payments in the app go through this page, which wraps the payment package `cashier-desk`. */
export function FactoringCashier({ route }: ScreenProps<'FactoringCashier'>) {
  const { payParam = {}, routerForm, initialViewName = 'Cashier' } = route.params;
  const [sessionProps, setSessionProps] = useState<SessionProps>();
  const [payment] = useState(() => trackPayment(route.params));
  const { isDeposit, isReopened } = payment;
  useNoSwipeBack();
  useEffectOnce(payment.rememberDeposit);
  useEffect(() => void loadSessionProps().then(setSessionProps), []);
  // The payment package sends its own requests. When the payment page closes, the open pages reload, because the user
  // may have paid or linked a card.
  useEffect(() => markDataOutdated, []);

  /**
   * Whether the payer is still logged in. If another user has logged in before a reply arrives, the reply must not
   * affect them.
   */
  const isPayerSession = () => SyncStorage.getItem(cache.TOKEN_ID) === sessionProps?.requestConfig.token;

  function finish() {
    msg.emit('onWxPaySuccess');
    if (isDeposit) closeFlowAndGoTo('DriverWayOrder', 'DriverSourceMain');
    else goBackFrom(route.key);
  }
  function leavePage() {
    payment.left();
    if (isReopened) finish();
    else goBackFrom(route.key);
    // The platform may not know about a payment yet, so this message has to be true whether or not the driver has paid.
    if (isDeposit) tip('您已抢单成功，订金如未支付，请联系货主补付');
  }

  function handleBack(reason?: 'real_name_un_auth') {
    if (reason) return goTo('IdCardCertif');
    if (isDeposit) {
      return showMessageBox({
        title: '温馨提示',
        text: `${isReopened ? '货源订金待支付，放弃后需联系货主补付。' : ''}是否放弃支付？`,
        okText: '放弃支付',
        okFn: leavePage,
        // If the app has opened this page by itself, the driver may want to do something else first. So offer to pay
        // later.
        ...(isReopened
          ? { cancelText: '稍后支付', cancelFn: () => goBackFrom(route.key) }
          : { cancelText: '继续支付', isClickBg: false }),
      });
    }
    if (routerForm !== 'RequestedPayList' || isReopened) return leavePage();
    msg.emit('router: goToNext', { routeName: 'FactoringRequestedPayList' });
    msg.emit('refreshFactoringRequestedPayList');
  }

  return (
    <View style={styles.page}>
      {sessionProps ? (
        <CashierDesk
          {...sessionProps}
          theme="blue"
          sourceClient={config.terminalCode}
          requestParam={payParam}
          initialViewName={initialViewName as ViewName}
          successCallback={finish}
          onBackCallback={handleBack}
          onSessionExpired={() => isPayerSession() && showSessionExpired()}
          onPaymentStage={(stage) => isPayerSession() && payment[stage]()}
          appid={config.wechatObj.appid}
        />
      ) : (
        <QVHeader title={initialViewName === 'Cashier' ? '收银台' : ''} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: '#FFF' } });
