import { lazyScreens } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { SourceAddress } from '@/business/source';

import type { EnterpriseEntry } from './parts/SelectEntList';
import type { PublishedSource } from './publishedSource';
import type { CarrierQuota } from './quotas';
import type { Carrier } from './sourceForm';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /**
     * With an `id`, the form starts with the data of that source: to edit it if `type` is "edit", otherwise to copy it.
     */
    SupplySharingReleaseSource: { id?: string; type?: string; status?: string; sourceType?: number };
    /** Returns its result with the event "setAddress". */
    SupplySharingSelectAddress: { address?: SourceAddress; type: number; index: number };
    /** Returns its result with the event "sourceAddOrEdit" and the same `type` and `index`. */
    SupplySharingSelectAddressMap: { type?: number; index?: number };
    /** `title` is "转发货源", or "修改运价" for a source that is already forwarded. */
    ForwardingSource: {
      id: string;
      title: string;
      freightConsignorPer?: number | string;
      freightUnit?: string;
      driverJmPer?: Amount;
      driverLsPer?: Amount;
      driverOriginalPer?: Amount;
    };
    /** Returns its result with the event "getCarNumber". */
    SourceCarrier: { carQuota: number | string; carNums: Carrier[] };
    /** Returns its result with the event "custEntNameSouce" and the same `index`. */
    ChargeCompanySource: { index?: number };
    SupplySharingModifyCarNums: { data: PublishedSource };
    /** Returns its result with the event "getCarnum". */
    SupplySharingSourceCarrierList: {
      carQuota: number | string;
      carNums: CarrierQuota[];
      carNumUpdateStatus?: boolean;
    };
    /** A tab. If it is opened from elsewhere, it has a back button. */
    SupplySharingMyPublish: { isTab?: boolean };
    SupplySharingMyPublishEnt: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    getCarNumber: { carNums: Carrier[]; carQuota: number | string };
    getCarnum: CarrierQuota[];
    custEntNameSouce: { item: EnterpriseEntry; index?: number };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingReleaseSource: { title: '发布货源', idParams: ['id', 'type', 'sourceType'] },
  SupplySharingSelectAddress: {},
  SupplySharingSelectAddressMap: {},
  ForwardingSource: { idParams: ['id', 'title'] },
  SourceCarrier: { title: '指定承运方' },
  ChargeCompanySource: { title: '选择企业' },
  SupplySharingModifyCarNums: { title: '货源调整', idParams: ['data.id'] },
  SupplySharingSourceCarrierList: { title: '指定承运方' },
  SupplySharingMyPublish: {},
  SupplySharingMyPublishEnt: { title: '我的货源' },
});
