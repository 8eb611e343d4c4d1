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
    InvitationCode: { type: number };
    InvitationPoster: { qrcode: string; type: number; isToShare?: boolean };
  }
}

export const routes = {
  JoinSelectEntry: lazyScreen(() => import('./JoinSelectEntry'), 'JoinSelectEntry'),
};
