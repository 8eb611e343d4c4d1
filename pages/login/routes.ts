import { lazyScreen, type NoParams } from '@/app/navigation';

import { Welcome } from './Welcome';

/** The mode of the password screens: "setPwd" for the own account, anything else for a forgotten password. */
type PasswordRoad = { mobile: string; routerFrom?: string; userInfo?: { mobile?: string; wholeMobile?: string } };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    Welcome: NoParams;
    GuidePages: NoParams;
    CustAgreement: { title?: string; content?: string; isBackHanle?: boolean }; // sic
    LoginView: { routerFrom?: string };
    WechatBindMobile: NoParams;
    InputMobile: { user: { mobile?: string; wholeMobile?: string }; routerFrom?: string };
    SetPassword: PasswordRoad;
    PcLoginConfirm: { qrCodeString: string };
    CommonEnterpriseToPc: NoParams;
    QRCodeScanPage: NoParams;
  }
}

export const routes = {
  // The first screen of every start comes with the app itself.
  Welcome,
  GuidePages: lazyScreen(() => import('./GuidePages'), 'GuidePages'),
  CustAgreement: lazyScreen(() => import('./CustAgreement'), 'CustAgreement'),
  LoginView: lazyScreen(() => import('./LoginView'), 'LoginView'),
  WechatBindMobile: lazyScreen(() => import('./WechatBindMobile'), 'WechatBindMobile'),
  InputMobile: lazyScreen(() => import('./InputMobile'), 'InputMobile', ''),
  SetPassword: lazyScreen(() => import('./SetPassword'), 'SetPassword', ''),
  PcLoginConfirm: lazyScreen(() => import('./PcLoginConfirm'), 'PcLoginConfirm'),
  CommonEnterpriseToPc: lazyScreen(() => import('./CommonEnterpriseToPc'), 'CommonEnterpriseToPc'),
  QRCodeScanPage: lazyScreen(() => import('./QRCodeScanPage'), 'QRCodeScanPage'),
};
