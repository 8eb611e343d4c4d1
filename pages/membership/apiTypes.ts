import type { Enterprise } from '@/app/stores';

/** A colleague and the companies that the colleague works for. */
type StaffColleague = { name?: string; mobile?: string; list?: Enterprise[] };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Returns the codes of the user's permissions in a company, such as "logistics_manager". */
    'salesman.getEnterpriseAppAuth'(request: { enterpriseId: string; sysCode: string }): Reply<string[]>;
    'user.listEnterpriseByMobile'(request: { mobile: string }): Reply<StaffColleague>;
    /** `type` is the user's role. */
    'user.quitEnterprise'(request: { enterpriseId: string; type: string }): Reply;
    /** `name` is the user's name. */
    'user.registerEnterpriseStaff'(request: { enterpriseId: string; name: string }): Reply;
  }
}
