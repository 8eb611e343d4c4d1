import { black, blue, gray, type IconDefinition, lightGray, plainIcon, red, white } from './iconStyles';

/**
 * The icons of headers, toasts, dialogs, lists and forms. They are part of the first load, so they are also shown
 * offline.
 */
export const firstLoadIcons = {
  tipSuccess: plainIcon('check-circle', white, 64),
  tipWarning: plainIcon('warning-circle', white, 64),
  tipPay: plainIcon('wallet', white, 64),

  'go-back': plainIcon('caret-left-bold', black, 36),
  'go-back-white': plainIcon('caret-left-bold', white, 36),
  iconLeftBlack: plainIcon('caret-left-bold', black, 36),
  iconLeftWhite: plainIcon('caret-left-bold', white, 36),
  icon_close_black: plainIcon('x', black, 36),
  icon_close_white: plainIcon('x', white, 36),
  iconCloseBlack: plainIcon('x', black, 36),
  iconClose: plainIcon('x', gray, 36),
  close: plainIcon('x', gray, 28),
  icon_right: plainIcon('caret-right-bold', lightGray, 28),
  iconRightGray: plainIcon('caret-right-bold', gray, 24),
  iconDownBlack: plainIcon('caret-down-bold', black, 28),
  iconDownGray: plainIcon('caret-down-fill', gray, 24),
  iconDownBlue: plainIcon('caret-down-fill', blue, 24),
  iconClearGray: plainIcon('x-circle-fill', lightGray, 32),
  iconSearchBlack: plainIcon('magnifying-glass', black, 36),

  check: plainIcon('circle', lightGray, 36),
  checked: plainIcon('check-circle-fill', blue, 36),
  disable: plainIcon('circle-fill', '#EBEBEB', 36),
  'disable-checked': plainIcon('check-circle-fill', lightGray, 36),

  loading: plainIcon('circle-notch', blue, 56),
  iconCircleLoadingGray: plainIcon('circle-notch', lightGray, 152),
  pic_error: plainIcon('image-broken', lightGray, 120),
  iconWarningRed: plainIcon('warning-circle-fill', red, 28),
} satisfies Record<string, IconDefinition>;
