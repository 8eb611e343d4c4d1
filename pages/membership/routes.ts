import { type AnyParams, lazyScreen, type NoParams } from '@/app/navigation';

/** How an enterprise is found: 1 by scan, 2 by name, 3 by a colleague's phone. */
export type JoinWay = { code: number; value: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    JoinSelectEntry: NoParams;
    RoleSwitch: NoParams;
    ChargeCompany: NoParams;
    CompanyList: NoParams;
    EnterpriseSwitchList: NoParams;
    TeamManagement: NoParams;
    JoinEnterpriseEntry: { joinType?: string };
    JoinType: { joinType?: string };
    JoinMobileSearch: { type: JoinWay; joinType?: string };
    JoinEnterpriseList: {
      type?: JoinWay;
      joinType?: string;
      entList?: AnyParams[];
      user?: { name?: string; mobile?: string };
    };
    JoinSubmit: { item: AnyParams };
    JoinFeedBack: { status: number };
    InviteMembers: NoParams;
    /** With a write-off to do the scanned text belongs to it. */
    QRCodeScanCAV: { oilWriteOffData?: unknown; verificationRecordId?: string };
    InvitationCode: { type: number };
    InvitationPoster: { qrcode: string; type: number; isToShare?: boolean };
  }
}

export const routes = {
  JoinSelectEntry: lazyScreen(() => import('./JoinSelectEntry'), 'JoinSelectEntry'),
  RoleSwitch: lazyScreen(() => import('./RoleSwitch'), 'RoleSwitch'),
  ChargeCompany: lazyScreen(() => import('./ChargeCompany'), 'ChargeCompany'),
  CompanyList: lazyScreen(() => import('./CompanyList'), 'CompanyList', '选择公司'),
  EnterpriseSwitchList: lazyScreen(() => import('./EnterpriseSwitchList'), 'EnterpriseSwitchList', '切换企业'),
  TeamManagement: lazyScreen(() => import('./TeamManagement'), 'TeamManagement', '团队管理'),
  JoinEnterpriseEntry: lazyScreen(() => import('./JoinEnterpriseEntry'), 'JoinEnterpriseEntry'),
  JoinType: lazyScreen(() => import('./JoinType'), 'JoinType'),
  JoinMobileSearch: lazyScreen(() => import('./JoinMobileSearch'), 'JoinMobileSearch'),
  JoinEnterpriseList: lazyScreen(() => import('./JoinEnterpriseList'), 'JoinEnterpriseList', '加入企业'),
  JoinSubmit: lazyScreen(() => import('./JoinSubmit'), 'JoinSubmit', '申请加入'),
  JoinFeedBack: lazyScreen(() => import('./JoinFeedBack'), 'JoinFeedBack'),
  QRCodeScanCAV: lazyScreen(() => import('./QRCodeScanCAV'), 'QRCodeScanCAV'),
  InviteMembers: lazyScreen(() => import('./InviteMembers'), 'InviteMembers'),
  InvitationCode: lazyScreen(() => import('./InvitationCode'), 'InvitationCode'),
  InvitationPoster: lazyScreen(() => import('./InvitationPoster'), 'InvitationPoster'),
};
