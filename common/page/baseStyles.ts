import { PixelRatio, StyleSheet } from 'react-native';

import { px2dp, screenWidth } from '@/app/theme';
import { _ } from '@/app/utils';

export const baseStyles = StyleSheet.create({
  /** The bar at the bottom of a form, with its buttons. */
  bottomWrap: {
    position: 'absolute',
    bottom: 0,
    width: screenWidth,
    paddingTop: px2dp(16),
    paddingBottom: _.ifIphoneX(px2dp(76), px2dp(16)),
    borderTopWidth: 1 / PixelRatio.get(),
    borderTopColor: '#EBEBEB',
    backgroundColor: '#fff',
  },
});
