/*
 * Sends the tapped driver, together with the vehicle and seat from the route's parameters, to the
 * service and then leaves the page.
 */
import { api } from '@/app/api';
import { goBack, remountAndGoTo, type ScreenProps, tip } from '@/app/navigation';

import type { EmployedDriver } from './apiTypes';
import { DriverList } from './parts/DriverList';
import { useDrivers } from './useDrivers';

/** Lets the owner select the main driver or the second driver of a vehicle. */
export function SetDriver({ route }: ScreenProps<'SetDriver'>) {
  const { type, carId } = route.params.driverData;
  const search = useDrivers();

  // A banned driver is turned away before any request. A refusal shows its reason and closes the
  // page, but after a reply marked `isLost` the page stays open, so the owner can tap again.
  async function assignDriver({ driverId, state }: EmployedDriver) {
    if (state === 3) return tip('该司机在封禁中');
    const reply = await api.supply.setDriver({ carId, driverId, type });
    if (reply.success) return remountAndGoTo('OwnerCarDetail');
    tip(reply.msg);
    if (!reply.isLost) goBack();
  }
  return <DriverList search={search} onSelect={assignDriver} emptyImg="empty07" emptyText="暂没有搜索到相关司机" />;
}
