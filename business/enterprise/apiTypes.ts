/*
 * Adds the request and reply types of company lookup and registration to the shared service
 * interface; it has no effect at runtime.
 */
import type { Enterprise } from '@/app/stores';

/** A colleague and the companies that the colleague drives for. */
export type DriverColleague = { partnerName?: string; mobile?: string; enterpriseInfos?: Enterprise[] };

/**
 * Because this file is a module, the block extends the existing interface instead of replacing
 * that module's types.
 */
declare module '@/app/api/apiTypes' {
  interface Services {
    'user.listEnterpriseByMobileOnUser'(request: { mobile: string }): Reply<DriverColleague>;
    'user.listEnterpriseByName'(request: { entName: string }): Reply<Enterprise[]>;
    'user.listEnterpriseByNameOnUser'(request: { entName: string }): Reply<Enterprise[]>;
    'user.registerEnterpriseUser'(request: { enterpriseId: string }): Reply;
  }
}
