import { lazyScreens, type NoParams } from '@/app/navigation';
import type { Agreement } from '@/app/stores';

/** The fields of the stored user record that contain the mobile number. */
export type UserPhoneNumbers = { mobile?: string; wholeMobile?: string };
/** The notice that a user accepts before the account is cancelled. */
export type CancelNotice = Pick<Agreement, 'title' | 'content' | 'versionNum' | 'appCode'>;

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * If `routerFrom` is "setPwd", users change the password of their own account. Otherwise, they reset a forgotten
     * one.
     */
    InputCode: { mobile: string; routerFrom?: string; userInfo?: UserPhoneNumbers };
    ChangePhoneConform: { user: UserPhoneNumbers }; // sic
    ChangePhoneNew: { user: UserPhoneNumbers };
    ChangePhone: { user?: UserPhoneNumbers; newPhoneNumber: string };
    AccountCancelNotice: NoParams;
    AccountCancelPhone: CancelNotice;
    AuthDetail: NoParams;
    UserInfo: NoParams;
    UserNickName: NoParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  InputCode: { title: '' },
  ChangePhoneConform: {},
  ChangePhoneNew: {},
  ChangePhone: {},
  AccountCancelNotice: { title: '注销账号' },
  AccountCancelPhone: { title: '' },
  AuthDetail: { title: '实名认证' },
  UserInfo: { title: '个人信息' },
  UserNickName: {},
});
