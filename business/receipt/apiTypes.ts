import type { AnnexItem } from './records';

// These services return the items that the platform asks for.
declare module '@/app/api/apiTypes' {
  interface Services {
    /** In a report of loading or unloading: see `configCodeOf`. */
    'expense.queryUploadConfigItem'(request: { configCode: string }): Reply<AnnexItem[]>;
    /** In the report of a cost. `isDefault` is always 2. */
    'fleet.listCostTypeConfig'(request: { costTypeId?: string; isDefault: number }): Reply<AnnexItem[]>;
    /** In the check of a vehicle. */
    'vehicleConditionReport.configItemList'(request: { id: string }): Reply<AnnexItem[]>;
  }
}
