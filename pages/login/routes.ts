import { lazyScreens, type NoParams } from '@/app/navigation';

import { Welcome } from './Welcome';

type PasswordParams = {
  mobile: string;
  /** "setPwd" for the user's own account, anything else for a forgotten password. */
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
    SetPassword: PasswordParams;
    PcLoginConfirm: { qrCodeString: string };
    CommonEnterpriseToPc: NoParams;
    QRCodeScanPage: NoParams;
  }
}

export const routes = {
  // Not lazy, because this is the first page every time the app starts.
  Welcome,
  ...lazyScreens(() => import('./screens'), {
    GuidePages: {},
    CustAgreement: {},
    LoginView: {},
    WechatBindMobile: {},
    InputMobile: { title: '' },
    SetPassword: { title: '' },
    PcLoginConfirm: {},
    CommonEnterpriseToPc: {},
    QRCodeScanPage: {},
  }),
};
