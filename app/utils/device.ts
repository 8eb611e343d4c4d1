import { Dimensions, Linking, Platform, StatusBar } from 'react-native';

import { usesMouse, WindowModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { isAndroid, isIOS, px2dp } from '@/app/theme';

const { width, height } = Dimensions.get('window');

/** Whether this is an iPhone with rounded corners, where buttons must not be at the bottom edge. */
export const isIphoneX = Platform.OS === 'ios' && !Platform.isPad && !Platform.isTV && Math.max(width, height) >= 812;
export const ifIphoneX = <Value>(iphoneXValue: Value, otherValue: Value) => (isIphoneX ? iphoneXValue : otherValue);

const iosBarHeight = px2dp(isIphoneX ? 60 : 20);
export const STATUSBAR_HEIGHT = isIOS ? iosBarHeight : (isAndroid && StatusBar.currentHeight) || 0;

/** Opens the dialler. Most computers have none, so a user with a mouse also sees the number. */
export async function callPhone(number?: string | null) {
  if (!number) return;
  try {
    const url = `tel:${number}`;
    if (await Linking.canOpenURL(url)) {
      await Linking.openURL(url);
      if (usesMouse()) WindowModule.showWindow({ content: `联系电话：${number}`, onlyRightBtn: '1' });
    } else {
      WindowModule.showWindow({ content: `您的设备不支持该功能，请手动拨打${number}`, onlyRightBtn: '1' });
    }
  } catch (error) {
    tip(error);
  }
}
