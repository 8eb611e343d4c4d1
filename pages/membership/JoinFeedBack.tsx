/*
 * Shows the result page after an application and leads away from it. The button and the back key
 * share one handler, so neither returns to the form.
 */
import { StyleSheet, View } from 'react-native';

import { useBackKey } from '@/app/host';
import { msg, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, WideButton } from '@/common';
import { iconAssets, Picture } from '@/images';

/**
 * The position is the `status` in the route: 0 for success, 1 for failure and 2 for waiting.
 * `JoinSubmit` passes 0. Keep the order when adding a picture.
 */
const pictures = [iconAssets.iconBigSuccessGreen, iconAssets.iconFailure, iconAssets.iconWaitingCoffee];

/** Does not return to the form, because the application is already with the administrator. */
const popToTop = () => msg.emit('router: backToTop', { routeName: 'CommonMainEnterpriseYW' });

/** Tells the user that the application to join a company was sent. */
export function JoinFeedBack({ route }: ScreenProps<'JoinFeedBack'>) {
  useBackKey(popToTop);
  // A status outside the list gives undefined, and the page then leaves the picture out.
  const picture = pictures[route.params.status];
  return (
    <View style={styles.page}>
      {picture && <Picture source={picture} width={px2dp(240)} height={px2dp(240)} />}
      <Text style={styles.title}>申请已提交</Text>
      <Text style={styles.text}>正在等待管理员审核</Text>
      <View style={styles.bottom}>
        <WideButton text="确定" onClick={popToTop} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: 96, backgroundColor: Colors.fill1 },
  title: { marginTop: 24, fontSize: 22, fontWeight: '600', color: Colors.text6 },
  text: { marginTop: 10, fontSize: 15, color: Colors.text3 },
  bottom: { width: '100%', paddingHorizontal: 24, marginTop: 72 },
});
