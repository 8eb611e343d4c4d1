import { lazyScreens, type NoParams } from '@/app/navigation';
import { type Enterprise, type RoleType } from '@/app/stores';
import type { WriteOffData } from '@/business/scanner/writeOffRefuel';

/** How the user finds a company: 1 = by scanning a code, 2 = by name, 3 = by a colleague's mobile number. */
export type JoinMethod = { code: number; value: string };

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
    JoinMobileSearch: { type: JoinMethod; joinType?: string };
    JoinEnterpriseList: {
      type?: JoinMethod;
      joinType?: string;
      entList?: Enterprise[];
      user?: { name?: string; mobile?: string };
    };
    JoinSubmit: { item: Enterprise };
    JoinFeedBack: { status: number };
    InviteMembers: NoParams;
    /** The params are set if a station scans a driver's pay code for a fuel purchase or a repair. */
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

export const routes = lazyScreens(() => import('./screens'), {
  JoinSelectEntry: {},
  RoleSwitch: {},
  ChargeCompany: {},
  CompanyList: { title: '选择公司' },
  EnterpriseSwitchList: { title: '切换企业' },
  TeamManagement: { title: '团队管理' },
  JoinEnterpriseEntry: {},
  JoinType: {},
  JoinMobileSearch: {},
  JoinEnterpriseList: { title: '加入企业' },
  JoinSubmit: { title: '申请加入' },
  JoinFeedBack: {},
  QRCodeScanCAV: {},
  InviteMembers: {},
  InvitationCode: {},
  InvitationPoster: {},
});
