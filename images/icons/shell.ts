import { black, blue, gray, type IconArt, light, plain, red, white } from './looks';

/**
 * The icons of headers, toasts, dialogs, lists and forms. They are part of the first load, so they are also shown
 * offline.
 */
export const shell = {
  tipSuccess: plain('check-circle', white, 64),
  tipWarning: plain('warning-circle', white, 64),
  tipPay: plain('wallet', white, 64),

  'go-back': plain('caret-left-bold', black, 36),
  'go-back-white': plain('caret-left-bold', white, 36),
  iconLeftBlack: plain('caret-left-bold', black, 36),
  iconLeftWhite: plain('caret-left-bold', white, 36),
  icon_close_black: plain('x', black, 36),
  icon_close_white: plain('x', white, 36),
  iconCloseBlack: plain('x', black, 36),
  iconClose: plain('x', gray, 36),
  close: plain('x', gray, 28),
  icon_right: plain('caret-right-bold', light, 28),
  iconRightGray: plain('caret-right-bold', gray, 24),
  iconDownBlack: plain('caret-down-bold', black, 28),
  iconDownGray: plain('caret-down-fill', gray, 24),
  iconDownBlue: plain('caret-down-fill', blue, 24),
  iconClearGray: plain('x-circle-fill', light, 32),
  iconSearchBlack: plain('magnifying-glass', black, 36),

  check: plain('circle', light, 36),
  checked: plain('check-circle-fill', blue, 36),
  disable: plain('circle-fill', '#EBEBEB', 36),
  'disable-checked': plain('check-circle-fill', light, 36),

  loading: plain('circle-notch', blue, 56),
  iconCircleLoadingGray: plain('circle-notch', light, 152),
  pic_error: plain('image-broken', light, 120),
  iconWarningRed: plain('warning-circle-fill', red, 28),
} satisfies Record<string, IconArt>;
