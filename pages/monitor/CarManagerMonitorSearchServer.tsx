import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { cache } from '@/app/storage';
import { PlateSearchPage } from '@/business/tracking';

/** The page for finding one of the company's vehicles by its plate and opening it on the map. */
export const CarManagerMonitorSearchServer = () => (
  <PlateSearchPage
    historyKey={cache.MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP}
    findPlates={(carNo) => api.fleet.getCarNoList({ carNo })}
    openVehicle={(carNo) => goTo('CarManagerListMonitorDetailServer', { carNo })}
  />
);
