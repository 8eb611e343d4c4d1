/*
 * Gives pages one place to import helpers from: some are exported by name, the rest are grouped in
 * `_`. Importing anything from here loads all of these modules, including `device`, which measures
 * the window as it loads.
 */
import { clearDotNumTo2, clearNoNum, formatPrice } from './amounts';
import { customStyle } from './customStyle';
import { callPhone, ifIphoneX, isIphoneX, STATUSBAR_HEIGHT } from './device';
import { turn2MapApp } from './maps';
import { saveBase64ImageToCameraRoll, saveUrlImageOrVideoToPhotoAlbum, shareBase64ImageToWechat } from './pictures';
import { arrayBuffer2Base64, calculatJD, checkCurrentEnv, checkMobile, getDistance, ovImageUrl } from './text';
import { debounce2, debounce, throttle } from './timing';

export { type Amount, cleanAmount, cleanNumber, cleanRequestedAmount, parseFormatNum } from './amounts';
export { type CodeField, codeOf, type EnumValue } from './enumValue';
export { ValidConst } from './patterns';

/**
 * Does nothing and returns undefined, for places that need a function but have nothing to run.
 */
export const noop = () => {};

/** Helpers for the pages of all features. */
export const _ = {
  arrayBuffer2Base64,
  calculatJD,
  callPhone,
  checkCurrentEnv,
  checkMobile,
  clearDotNumTo2,
  clearNoNum,
  customStyle,
  debounce,
  debounce2,
  formatPrice,
  getDistance,
  ifIphoneX,
  isIphoneX,
  ovImageUrl,
  saveBase64ImageToCameraRoll,
  saveUrlImageOrVideoToPhotoAlbum,
  shareBase64ImageToWechat,
  STATUSBAR_HEIGHT,
  throttle,
  turn2MapApp,
};
