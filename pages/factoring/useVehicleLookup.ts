import { api } from '@/app/api';
import { findLostReply, type ServerReply, successReply } from '@/app/request';
import { useDebouncedValue, useServerData } from '@/common';

import type { Application } from './application';
import { soughtNo, type VehicleRecord } from './draft';

const nothing: ServerReply<VehicleRecord[]> = successReply([]);

/**
 * Looks up vehicles by the plate number or VIN that was typed or read from a document, unless the form already contains
 * that vehicle's data.
 */
export function useVehicleLookup(draft: Application, filled: Application) {
  const { kind } = draft;
  const typed = soughtNo(draft);
  const isNew = typed !== soughtNo({ ...filled, kind });
  const text = useDebouncedValue(isNew ? typed : '', 1500);
  async function find() {
    if (!text) return nothing;
    const { queryByPlatNo, newQueryByVehicleNo } = api.logisticsInsuranceApi;
    const reply = await (kind === 1 ? queryByPlatNo : newQueryByVehicleNo)<VehicleRecord[] | null>(text);
    // A refusal counts as no match: the user then fills in the form.
    return findLostReply(reply) ?? (reply.success ? successReply(reply.data ?? []) : nothing);
  }
  const { data, loading } = useServerData(find, [kind, text]);
  const isAsked = isNew && Boolean(text) && text === typed;
  const isAnswered = isAsked && !loading;
  return {
    found: (isAnswered && data) || [],
    isUnknown: isAnswered && data?.length === 0,
    isAsking: isAsked && loading,
  };
}
