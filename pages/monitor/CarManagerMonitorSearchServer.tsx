import { api } from '@/app/api';
import { goTo } from '@/app/navigation';
import { cache } from '@/app/storage';
import { PlateSearchPage } from '@/business/tracking';

/** Finds one of the enterprise's vehicles by its plate and shows where it is. */
export const CarManagerMonitorSearchServer = () => (
  <PlateSearchPage
    historyKey={cache.MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP}
    find={(carNo) => api.fleet.getCarNoList<string[] | null>({ carNo })}
    open={(carNo) => goTo('CarManagerListMonitorDetailServer', { carNo })}
  />
);
