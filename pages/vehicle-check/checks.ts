import type { EnumValue } from '@/app/utils';
import type { AnnexItem } from '@/business/receipt';

/** Who checks the vehicle: its driver or somebody from the company. */
export type ReporterRole = 'driver' | 'enterprise';
/** Code of the menu entry that opens the company's reports. */
export const enterpriseMenuCode = 'vehicle_condition_report_qvapp_qyyg';

export type CheckFormData = { carNo: string; carId: string; configCode: string; remark: string };

/** Something on a vehicle that has to be checked regularly. */
export type CheckItem = {
  id: string;
  configName?: string;
  /** Whether the check was reported in time. */
  reportState?: boolean | null;
  /** In days. Applies only if `reportCycleSwitch` has the code 1. */
  reportCycleOften?: number | null;
  reportCycleSwitch?: EnumValue | null;
};

export type CheckRecord = {
  id: string;
  carNo?: string;
  configName?: string;
  /** 1 = normal. */
  reportResult?: EnumValue | null;
  createTime?: string;
  createUserName?: string;
  remark?: string | null;
  annexBusinessRelationList?: AnnexItem[] | null;
};

export const resultTagTypeOf = ({ reportResult }: CheckRecord) => (reportResult?.code === 1 ? 'blue' : 'denger'); // sic
