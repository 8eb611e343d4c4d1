import { lazyScreens } from '@/app/navigation';

import type { EnterpriseEntry } from './parts/SelectEntList';
import type { PublishedSource } from './published';
import type { QuotaRow } from './quotas';
import type { Carrier, SourceAddress } from './sourceForm';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** With an `id` the form starts from that source; `type` "edit" changes it, else it is copied. */
    SupplySharingReleaseSource: { id?: string; type?: string; status?: string; sourceType?: number };
    /** The answer is the event "setAddress". */
    SupplySharingSelectAddress: { address?: SourceAddress; type: number; index: number };
    /** The answer is the event "sourceAddOrEdit" with the same `type` and `index`. */
    SupplySharingSelectAddressMap: { type?: number; index?: number };
    /** `title` is "转发货源", or "修改运价" for a source that was forwarded before. */
    ForwardingSource: {
      id: string;
      title: string;
      freightConsignorPer?: number | string;
      freightUnit?: string;
      driverJmPer?: number | string;
      driverLsPer?: number | string;
      driverOriginalPer?: number | string;
    };
    /** The answer is the event "getCarNumber". */
    SourceCarrier: { carQuota: number | string; carNums: Carrier[] };
    /** The answer is the event "custEntNameSouce" with the same `index`. */
    ChargeCompanySource: { index?: number };
    SupplySharingModifyCarNums: { data: PublishedSource };
    /** The answer is the event "getCarnum". */
    SupplySharingSourceCarrierList: { carQuota: number | string; carNums: QuotaRow[]; carNumUpdateStatus?: boolean };
    /** A tab; opened from elsewhere it has a way back. */
    SupplySharingMyPublish: { isTab?: boolean };
    SupplySharingMyPublishEnt: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    getCarNumber: { carNums: Carrier[]; carQuota: number | string };
    getCarnum: QuotaRow[];
    custEntNameSouce: { item: EnterpriseEntry; index?: number };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingReleaseSource: { title: '发布货源', about: ['id', 'type', 'sourceType'] },
  SupplySharingSelectAddress: {},
  SupplySharingSelectAddressMap: {},
  ForwardingSource: { about: ['id', 'title'] },
  SourceCarrier: { title: '指定承运方' },
  ChargeCompanySource: { title: '选择企业' },
  SupplySharingModifyCarNums: { title: '货源调整', about: ['data.id'] },
  SupplySharingSourceCarrierList: { title: '指定承运方' },
  SupplySharingMyPublish: {},
  SupplySharingMyPublishEnt: { title: '我的货源' },
});
