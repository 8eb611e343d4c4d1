import { StyleSheet, View } from 'react-native';

import { resetTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button } from '@/common/buttons';
import { QVEmpty } from '@/common/messages/QVEmpty';

/** Shown when the platform's address cannot be found; the app starts anew from here. */
export const CommonNetWorkError = () => (
  <View style={styles.page}>
    <QVEmpty emptyImg="empty24" desc="请检查您的网络，然后点击重试" />
    <Button.Submit
      text="重试"
      onClick={() => resetTo('Welcome')}
      boxStyle={styles.button}
      btnTextStyle={styles.buttonText}
    />
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: px2dp(280), backgroundColor: Colors.fill4 },
  button: { marginTop: px2dp(40), width: px2dp(240), height: px2dp(88), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
});
