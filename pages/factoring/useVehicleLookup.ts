import { api } from '@/app/api';
import { createSuccessReply, type ServerReply } from '@/app/request';
import { useDebouncedValue, useServerData } from '@/common';

import type { Application } from './application';
import { lookupNumberOf, type VehicleRecord } from './draft';

const emptyReply: ServerReply<VehicleRecord[]> = createSuccessReply([]);

async function findVehicles(kind: Application['kind'], searchedNumber: string) {
  if (!searchedNumber) return emptyReply;
  const { queryByPlatNo, newQueryByVehicleNo } = api.logisticsInsuranceApi;
  const reply = await (kind === 1 ? queryByPlatNo : newQueryByVehicleNo)(searchedNumber);
  // A refusal counts as no match: the user then fills in the form.
  if (reply.isLost) return reply;
  return reply.success ? createSuccessReply(reply.data ?? []) : emptyReply;
}

/**
 * Looks up vehicles by the plate number or VIN that was typed or read from a document, unless the form already contains
 * that vehicle's data.
 */
export function useVehicleLookup(draft: Application, autofilledApplication: Application) {
  const { kind } = draft;
  const enteredNumber = lookupNumberOf(draft);
  const hasNewNumber = enteredNumber !== lookupNumberOf({ ...autofilledApplication, kind });
  const searchedNumber = useDebouncedValue(hasNewNumber ? enteredNumber : '', 1500);
  const { data, loading } = useServerData(findVehicles, kind, searchedNumber);
  const isCurrentSearch = hasNewNumber && Boolean(searchedNumber) && searchedNumber === enteredNumber;
  const isSearchFinished = isCurrentSearch && !loading;
  return {
    vehicles: (isSearchFinished && data) || [],
    isVehicleUnknown: isSearchFinished && data?.length === 0,
    isSearching: isCurrentSearch && loading,
  };
}
