import { Dimensions, Platform } from 'react-native';

import { Colors } from './colors';

export { Colors } from './colors';

export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';

/** In a wide browser window the app stands in a column of this width, as on a large phone; public/index.html draws it. */
const widestColumn = 480;

const view = Dimensions.get('window');
// An Android web view may not have a size yet when the page starts.
const { width, height } = view.width && view.height ? view : Dimensions.get('screen');
// A phone that lies on its side while the app starts tells the measures of that moment, but the app stands upright.
export const [screenWidth, screenHeight] =
  Platform.OS === 'web' ? [Math.min(width, widestColumn), height] : [Math.min(width, height), Math.max(width, height)];

const shorterSide = Math.min(screenWidth, screenHeight);
// Sizes last until the app ends, but an unfolded phone may be folded, and a tablet's screen split: both get a phone's.
const designWidth = shorterSide < 500 ? shorterSide : 360;

/** Turns a length of the 750-wide design into device points. */
export const px2dp = (size: number) => (size * designWidth) / 750;

/** The white cards of which most lists consist. */
export const listCard = {
  marginHorizontal: px2dp(24),
  marginTop: px2dp(20),
  borderRadius: px2dp(16),
  backgroundColor: Colors.fill1,
} as const;

/**
 * The phone's own font. On Android, the toolkit measures a text without a font family in the default font, but draws it in the
 * font that the phone's owner has selected, and may cut off the last character. native/plugin.js registers that font by name.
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
