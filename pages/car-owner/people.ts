import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { _ } from '@/app/utils';

/** A driver or a cargo owner, with the details that other people can see. */
export type Person = {
  /** File id, or the full URL of a picture. */
  head?: string | null;
  name?: string;
  /**
   * The mobile number of the person responsible for a business. If it is set, other users see and call this number
   * instead of `mobile`.
   */
  businessManMobile?: string;
  mobile?: string;
  joinTime?: string;
  /** 2 = on leave, 3 = banned, anything else = working. */
  status?: number | string;
  banReason?: string;
  relieveTime?: string;
  driverAge?: number;
  waybillCount?: number;
  wayBillCount?: number; // sic
};

export const phoneNumberOf = ({ businessManMobile, mobile }: Person) => businessManMobile || mobile;

export const callPhone = (number?: string | null) => (number ? _.callPhone(number) : tip('联系电话无效'));

/** Formats "2021-03-05 08:30:00" as "2021.03.05". */
export const formatJoinDate = (joinTime?: string) => joinTime?.slice(0, 10).replaceAll('-', '.') ?? '';

export async function openDriver(driverId: string) {
  const reply = await requireData(api.supply.driverInfo({ driverId }));
  if (reply.success) goTo('DriverDetail', { data: reply.data, isDriver: true });
  else tip(reply.msg);
}
