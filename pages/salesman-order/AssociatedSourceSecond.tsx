/*
 * Searches route lines by name on the server and sends the selected one back in the `road` event.
 */
import { api } from '@/app/api';
import { sendDeviceEvent } from '@/app/navigation';
import { formatRoadName } from '@/business/freight';

import { RecordPicker } from './parts/RecordPicker';

async function findRoads(roadName: string) {
  const reply = await api.salesman.pageRoad({ roadName, pageNo: 1, pageSize: 10000 });
  // A successful reply is unwrapped from its page object to the plain array of records, and
  // missing records become an empty list.
  return reply.success ? { ...reply, data: reply.data?.records ?? [] } : { ...reply, data: undefined };
}

/** Lets the user select a route line for an order. */
export const AssociatedSourceSecond = () => (
  <RecordPicker
    load={findRoads}
    searchesOnServer
    textOf={formatRoadName}
    placeholder="输入路线名称"
    onSelect={(road) => sendDeviceEvent('road', road)}
  />
);
