import { lazyScreen, type NoParams } from '@/app/navigation';
import type { RoleType } from '@/app/stores';
import type { Enterprise } from '@/common/enterprise/EnterpriseRow';
import type { WriteOffData } from '@/common/scanner/writeOffRefuel';

/** How an enterprise is found: 1 by scan, 2 by name, 3 by a colleague's phone. */
export type JoinWay = { code: number; value: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    JoinSelectEntry: NoParams;
    RoleSwitch: NoParams;
    ChargeCompany: { role: RoleType };
    CompanyList: { role: RoleType };
    EnterpriseSwitchList: NoParams;
    TeamManagement: NoParams;
    JoinEnterpriseEntry: { joinType?: string };
    JoinType: { joinType?: string };
    JoinMobileSearch: { type: JoinWay; joinType?: string };
    JoinEnterpriseList: {
      type?: JoinWay;
      joinType?: string;
      entList?: Enterprise[];
      user?: { name?: string; mobile?: string };
    };
    JoinSubmit: { item: Enterprise };
    JoinFeedBack: { status: number };
    InviteMembers: NoParams;
    /** With a write-off to do the scanned text belongs to it. */
    QRCodeScanCAV: { oilWriteOffData?: WriteOffData; verificationRecordId?: string };
    InvitationCode: { type: number };
    InvitationPoster: { qrcode: string; type: number; isToShare?: boolean };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    custEnt: Enterprise;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  JoinSelectEntry: lazyScreen(load, 'JoinSelectEntry'),
  RoleSwitch: lazyScreen(load, 'RoleSwitch'),
  ChargeCompany: lazyScreen(load, 'ChargeCompany'),
  CompanyList: lazyScreen(load, 'CompanyList', '选择公司'),
  EnterpriseSwitchList: lazyScreen(load, 'EnterpriseSwitchList', '切换企业'),
  TeamManagement: lazyScreen(load, 'TeamManagement', '团队管理'),
  JoinEnterpriseEntry: lazyScreen(load, 'JoinEnterpriseEntry'),
  JoinType: lazyScreen(load, 'JoinType'),
  JoinMobileSearch: lazyScreen(load, 'JoinMobileSearch'),
  JoinEnterpriseList: lazyScreen(load, 'JoinEnterpriseList', '加入企业'),
  JoinSubmit: lazyScreen(load, 'JoinSubmit', '申请加入'),
  JoinFeedBack: lazyScreen(load, 'JoinFeedBack'),
  QRCodeScanCAV: lazyScreen(load, 'QRCodeScanCAV'),
  InviteMembers: lazyScreen(load, 'InviteMembers'),
  InvitationCode: lazyScreen(load, 'InvitationCode'),
  InvitationPoster: lazyScreen(load, 'InvitationPoster'),
};
