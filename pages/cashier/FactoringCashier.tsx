import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { config, systemInfo } from '@/app/config';
import { useNoSwipeBack } from '@/app/host';
import { closePage, goOnTo, goTo, messageBox, msg, type ScreenProps } from '@/app/navigation';
import { tellExpired } from '@/app/request';
import { AsyncStorage, cache } from '@/app/storage';
import { CashierDesk, type CashierDeskProps, type ViewName } from '@/cashier-desk';
import { QVHeader, QVSafeAreaView } from '@/common';

type Start = Pick<CashierDeskProps, 'requestConfig' | 'systemInfo'>;

/** Who pays, on which phone; without a session there is nothing to pay with. */
async function findStart(): Promise<Start | undefined> {
  const token = await AsyncStorage.getItem<string>(cache.TOKEN_ID);
  const { appVersion = '', os = '' } = await systemInfo();
  return token
    ? { requestConfig: { baseUrl: config.host, token }, systemInfo: { appVersion, appType: os } }
    : undefined;
}

/** Every paid flow of the app pays here; the payment package does the work. */
export function FactoringCashier({ route }: ScreenProps<'FactoringCashier'>) {
  const { payParam = {}, routerForm, initialViewName = 'Cashier' } = route.params;
  const [start, setStart] = useState<Start>();
  useNoSwipeBack();
  useEffect(() => void findStart().then(setStart), []);

  const leave = () => closePage(route.key);

  function finish() {
    msg.emit('onWxPaySuccess');
    if (routerForm === 'DriverSourceMain') goOnTo('DriverWayOrder', 'DriverSourceMain');
    else leave();
  }

  function giveUp(reason?: 'real_name_un_auth') {
    if (reason) return goTo('IdCardCertif');
    if (routerForm === 'DriverSourceMain') {
      return messageBox({
        title: '温馨提示',
        text: '是否放弃支付？',
        okText: '放弃支付',
        cancelText: '继续支付',
        isClickBg: false,
        okFn: leave,
      });
    }
    if (routerForm !== 'RequestedPayList') return leave();
    msg.emit('router: goToNext', { routeName: 'FactoringRequestedPayList' });
    msg.emit('refreshFactoringRequestedPayList');
  }

  function endSession(mayBePaid: boolean) {
    const { businessOrderNo }: { businessOrderNo?: string } = payParam;
    if (mayBePaid) AsyncStorage.setItem(cache.UNSEEN_PAYMENT, { businessOrderNo });
    tellExpired();
  }

  return (
    <QVSafeAreaView style={styles.page}>
      {start ? (
        <CashierDesk
          {...start}
          theme="blue"
          sourceClient={config.terminalCode}
          requestParam={payParam}
          initialViewName={initialViewName as ViewName}
          successCallback={finish}
          onBackCallback={giveUp}
          onSessionExpired={endSession}
          appid={config.wechatObj.appid}
        />
      ) : (
        <QVHeader title={initialViewName === 'Cashier' ? '收银台' : ''} />
      )}
    </QVSafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { backgroundColor: '#FFF' } });
