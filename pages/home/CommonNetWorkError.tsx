import { useEffect } from 'react';
import { AppState, StyleSheet } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import { resetTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common/buttons';
import { maxReasonLines } from '@/common/loading/LoadFailed';
import { PictureMessage } from '@/common/messages/PictureMessage';
import { EdgeToEdge } from '@/common/page/safeArea';

const restart = () => resetTo('Welcome');

/** Shown at startup if the platform can't be reached or refuses a request. The user can retry from here. */
export function CommonNetWorkError({ route }: ScreenProps<'CommonNetWorkError'>) {
  useNativeEventEmitter('APP_NET_CONNECT_STATE_CHANGE', ({ isConnect }) => isConnect === '1' && restart());
  // On the first start, iPhones sold in China ask whether the app may use the network. Until the user allows it, there
  // is no connection, so the app starts again whenever it becomes active.
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => state === 'active' && restart());
    return () => subscription.remove();
  }, []);
  return (
    <EdgeToEdge style={styles.page}>
      <PictureMessage
        picture="empty24"
        lines={route.params.reason || '请检查您的网络，然后点击重试'}
        maxRowsPerLine={maxReasonLines}
      />
      <Button.Submit text="重试" onClick={restart} boxStyle={styles.button} btnTextStyle={styles.buttonText} />
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', paddingTop: px2dp(280), backgroundColor: Colors.fill4 },
  button: { marginTop: px2dp(40), width: px2dp(240), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
