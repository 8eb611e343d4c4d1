import { lazyScreen, type NoParams } from '@/app/navigation';

import { Welcome } from './Welcome';

type PasswordRoad = {
  mobile: string;
  /** "setPwd" for the own account, anything else for a forgotten password. */
  routerFrom?: string;
  userInfo?: { mobile?: string; wholeMobile?: string };
};

declare module '@/app/navigation/routes' {
  interface RouteParams {
    Welcome: NoParams;
    GuidePages: NoParams;
    CustAgreement: { title?: string; content?: string; isBackHanle?: boolean }; // sic
    LoginView: { routerFrom?: string };
    WechatBindMobile: NoParams;
    InputMobile: { user?: { mobile?: string; wholeMobile?: string }; routerFrom?: string };
    SetPassword: PasswordRoad;
    PcLoginConfirm: { qrCodeString: string };
    CommonEnterpriseToPc: NoParams;
    QRCodeScanPage: NoParams;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  // The first screen of every start comes with the app itself.
  Welcome,
  GuidePages: lazyScreen(load, 'GuidePages'),
  CustAgreement: lazyScreen(load, 'CustAgreement'),
  LoginView: lazyScreen(load, 'LoginView'),
  WechatBindMobile: lazyScreen(load, 'WechatBindMobile'),
  InputMobile: lazyScreen(load, 'InputMobile', ''),
  SetPassword: lazyScreen(load, 'SetPassword', ''),
  PcLoginConfirm: lazyScreen(load, 'PcLoginConfirm'),
  CommonEnterpriseToPc: lazyScreen(load, 'CommonEnterpriseToPc'),
  QRCodeScanPage: lazyScreen(load, 'QRCodeScanPage'),
};
