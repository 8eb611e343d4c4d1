import type { NoFields } from '@/app/api/apiTypes';

/** A device (DVR) that transmits the position and video of a vehicle. An update has to send back the whole record. */
export type Device = {
  binder: string;
  buildTime: string;
  carId: string;
  carNo: string;
  createTime: string;
  enterpriseId: string;
  equNo: string;
  equNote?: string;
  /** `value` contains the code again, or an empty object if no type is selected. */
  equType?: { code: number; name: string; value: number | NoFields };
  id: string;
  /** 1 = online, 0 = offline. */
  status: number;
};

export const deviceTypes = [
  { code: 1, name: 'DVR1' },
  { code: 2, name: 'DVR2' },
];

export const emptyDevice: Device = {
  binder: '',
  buildTime: '',
  carId: '',
  carNo: '',
  createTime: '',
  enterpriseId: '',
  equNo: '',
  equNote: '',
  equType: { code: 0, name: '', value: {} },
  id: '',
  status: 0,
};
