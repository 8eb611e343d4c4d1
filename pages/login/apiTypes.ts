import type { AcceptedAgreement, DeviceFields, SessionToken } from '@/app/api/apiTypes';
import type { Agreement } from '@/app/stores';

/** If `isStrongUpdate` is true, the user has to accept the new version of the agreement. */
type AgreementUpdate = { isStrongUpdate: boolean; agreementVO: Omit<Agreement, 'code'> };

/** `dealCode` contains the codes of the agreements. */
type AgreementsRequest = { mobile: string; dealCode: string[]; terminalCode: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'file.checkVersionStrongUpdateByCode'(request: { code: string }): Reply<AgreementUpdate>;
    'passport.appScanEnterpriseCode'(request: { code: string }): Reply;
    'passport.cancelEnterpriseLogin'(request: { code: string }): Reply;
    'passport.confirmEnterpriseLogin'(request: { code: string }): Reply;
    /** Returns which of these agreements the user has accepted, and in which version. */
    'user.checkUserDeal'(request: AgreementsRequest): Reply<Pick<AcceptedAgreement, 'dealCode' | 'versionNum'>[]>;
    /** Returns whether a WeChat account is linked to the mobile number. */
    'user.chekeWxBymobile'(request: { mobile: string }): Reply<boolean>; // sic
    'user.loginPwd'(request: DeviceFields & { mobile: string; loginPwd: string }): Reply<SessionToken>;
    /** `accessToken` comes from the mobile operator. */
    'user.mobileLogin'(request: DeviceFields & { accessToken: string }): Reply<SessionToken>;
    'user.rebuildPwd'(request: { mobile: string; password: string }): Reply;
    'user.requireSmsCode'(request: { mobile: string; terminalCode?: string }): Reply;
    /** `code` is the code from the SMS. */
    'user.smsLogin'(request: DeviceFields & { mobile: string; code: string }): Reply<SessionToken>;
    'user.updateLoginPwd'(request: { password: string }): Reply;
  }
}
