/*
 * Draws a bar with at most one button above the login picture. The previous page's name alone
 * decides which: without a name there is a close button, with a listed name a link to browse as a
 * guest, and with any other name neither.
 */
import { StyleSheet, View } from 'react-native';

import { goBack, goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { iconAssets, imageAssets, Picture } from '@/images';

/**
 * 'Setting', for example, gives the guest link and no close button. An unlisted name leaves the
 * bar empty, but its fixed height keeps the picture in place.
 */
const routerFromValuesWithGuestLink = ['GuidePages', 'Setting', 'Error', 'NeedAround'];

/**
 * The header of the login page. Depending on the previous page, the user can go back, or browse the app without logging
 * in.
 */
export const LoginHeaderBar = ({ routerFrom }: { routerFrom?: string }) => (
  <View>
    <View style={styles.bar}>
      {routerFrom ? (
        <View />
      ) : (
        <Touchable accessibilityLabel="关闭" onPress={goBack} style={styles.button}>
          <Picture source={iconAssets.iconCloseBlack} width={18} height={18} />
        </Touchable>
      )}
      {routerFrom && routerFromValuesWithGuestLink.includes(routerFrom) ? (
        <Touchable onPress={() => goTo('JoinSelectEntry')} style={styles.button}>
          <Text style={styles.text}>随便逛逛</Text>
        </Touchable>
      ) : null}
    </View>
    <Picture source={imageAssets.loginHeader} width={px2dp(360)} height={px2dp(100)} style={styles.picture} />
  </View>
);

/**
 * The bar's margin of -12 offsets the buttons' padding of 12, so their content lines up with the
 * page.
 */
const styles = StyleSheet.create({
  bar: { height: 44, flexDirection: 'row', justifyContent: 'space-between', marginHorizontal: -12 },
  button: { minWidth: 44, height: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 15, color: Colors.text4 },
  picture: { marginTop: 12, marginBottom: 8 },
});
