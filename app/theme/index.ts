import { Dimensions, Platform } from 'react-native';

import { Colors } from './colors';

export { Colors } from './colors';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

/** In a wide browser window, the app is a column of this width, like a large phone. public/index.html styles it. */
const maxColumnWidth = 480;

const windowSize = Dimensions.get('window');
// An Android web view may not have a size yet when the page starts.
const { width, height } = windowSize.width && windowSize.height ? windowSize : Dimensions.get('screen');
// A phone that is in landscape when the app starts reports its landscape size, but the app always runs in portrait.
export const [screenWidth, screenHeight] =
  Platform.OS === 'web'
    ? [Math.min(width, maxColumnWidth), height]
    : [Math.min(width, height), Math.max(width, height)];

const shorterSide = Math.min(screenWidth, screenHeight);
// Unfolded phones and tablets get phone sizes. The user may fold the phone or split the tablet's screen, and sizes
// can't change until the app is closed.
const layoutWidth = shorterSide < 500 ? shorterSide : 360;

/** Converts design pixels to layout units. The design is 750 pixels wide. */
export const px2dp = (size: number) => (size * layoutWidth) / 750;

/** The white cards in most lists. */
export const listCard = {
  marginHorizontal: px2dp(24),
  marginTop: px2dp(20),
  borderRadius: px2dp(16),
  backgroundColor: Colors.fill1,
} as const;

/**
 * The font that the phone's owner has selected. native/plugin.js registers it under this name. Without a name, React
 * Native would measure text in a different font, and the last character may be cut off.
 */
export const phoneFont = isAndroid ? 'sans-serif' : undefined;

export const viewShadow = {
  elevation: 1.5,
  shadowColor: Colors.text2,
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: 1,
  shadowRadius: 1.5,
} as const;

export const {
  fill1,
  fill2,
  fill3,
  fill4,
  text2,
  text3,
  text4,
  text5,
  text6,
  danger1,
  danger3,
  danger4,
  border1,
  success1,
  success2,
  success4,
  warning1,
  warning2,
  warning3,
  warning4,
  primary1,
  primary2,
  primary3,
  primary4,
} = Colors;
export const mainBgColorWhite = Colors.fill1;
export const splitLineColorLightGray = Colors.border1;
