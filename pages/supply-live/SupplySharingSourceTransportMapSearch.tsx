import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { cache } from '@/app/storage';
import { PlateSearchPage } from '@/business/tracking';

const noVehicleMessage = '未找到符合条件的车辆，请重新输入';

async function openVehicle(carNo: string) {
  const reply = await api.fleet.getOrderSourceCarNoVOList({ carNo });
  const [vehicle] = (reply.success && reply.data) || [];
  if (!vehicle) {
    tip(reply.success ? noVehicleMessage : reply.msg);
    return false;
  }
  goTo('SupplySharingSourceTransportTrajectory', { carNo, enterpriseId: vehicle.carrierEnterpriseId });
}

/**
 * Lets the user find a vehicle by its plate and follow it. The page also offers the plates that were opened most
 * recently.
 */
export const SupplySharingSourceTransportMapSearch = () => (
  <PlateSearchPage
    historyKey={cache.MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP2}
    findPlates={(carNo) => api.fleet.getOrderSourceCarNoList({ carNo })}
    openVehicle={openVehicle}
    noResultsText={noVehicleMessage}
  />
);
