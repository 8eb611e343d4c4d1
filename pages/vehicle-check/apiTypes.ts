import type { AnnexItem } from '@/business/receipt';

import type { CheckItem, CheckRecord } from './checks';

type NewCheck = {
  carNo: string;
  carId: string;
  /** "vehicleReportDriver" or "vehicleReportEnt". */
  configCode: string;
  /** The `id` of the item that was checked. */
  vehicleReportConfigId: string;
  /** 1 = normal, 2 = abnormal. */
  reportResult: number;
  remark: string;
  annexBusinessRelationList: AnnexItem[];
};

/** A field that is empty or null does not filter the checks. */
export type CheckFilter = {
  carNo?: string;
  /** The name of the user who has checked the vehicle. */
  createUserName?: string;
  startTime?: string | null;
  endTime?: string | null;
  /** The ids of the items that were checked. */
  configIdList?: readonly (string | number)[];
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'vehicleConditionReport.addVehicleReport'(request: NewCheck): Reply;
    'vehicleConditionReport.addVehicleReportEnterprise'(request: NewCheck): Reply;
    'vehicleConditionReport.vehicleConfigAllList'(request: { carNo: string }): Reply<CheckItem[]>;
    /** Returns what the driver (`mark` 0) or the company (1) has to check on a vehicle. */
    'vehicleConditionReport.vehicleConfigList'(request: { carNo: string; mark: number }): Reply<CheckItem[]>;
    'vehicleConditionReport.vehicleDetail'(request: { id: string }): Reply<CheckRecord>;
  }
  interface ListServices {
    'fleet.checksOfDriver'(params: CheckFilter): CheckRecord[];
    'fleet.companyChecks'(params: CheckFilter): CheckRecord[];
  }
}
