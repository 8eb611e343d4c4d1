import type { StationWriteOff } from '@/business/oil/apiTypes';

/** One of the platform's own stations. */
export type Site = { id?: string; siteNo?: string; siteName?: string; address?: string };
export type WriteOffRecord = StationWriteOff & { pumpOilNo: string };
/** `siteType`: 2 = fuel stations. `lat` and `lgt` are the user's position: the nearest stations come first. */
type SiteFilter = { siteType: number; lat?: number; lgt?: number };
export type SiteSearch = SiteFilter & { pageNo: number; pageSize: number };

declare module '@/app/api/apiTypes' {
  interface Services {
    'oil.pageSite'(request: SiteSearch): Reply<{ records?: Site[] }>;
  }
  interface ListServices {
    'energy.pageSite'(params: SiteFilter): Site[];
    'energy.pageVerificationDetail'(): WriteOffRecord[];
  }
}
