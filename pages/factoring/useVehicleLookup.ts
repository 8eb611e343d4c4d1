import { api } from '@/app/api';
import { answered, lostOf, type ServerReply } from '@/app/request';
import { useServerData, useSettled } from '@/common';
import { plateOf } from '@/common/plate/plateRule';

import type { Application } from './application';
import type { VehicleRecord } from './draft';

const nothing: ServerReply<VehicleRecord[]> = answered([]);

/** Vehicles that the platform knows by the plate or frame number that is being typed. */
export function useVehicleLookup({ kind, plateNumber, vehicleNo }: Application, isTyping: boolean) {
  const typed = plateOf(kind === 1 ? plateNumber : vehicleNo);
  const text = useSettled(isTyping ? typed : '', 1500);
  async function find() {
    if (!text) return nothing;
    const { queryByPlatNo, newQueryByVehicleNo } = api.logisticsInsuranceApi;
    const reply = await (kind === 1 ? queryByPlatNo : newQueryByVehicleNo)<VehicleRecord[] | null>(text);
    // Whoever finds nothing fills in the form himself.
    return lostOf(reply) ?? (reply.success ? answered(reply.data ?? []) : nothing);
  }
  const { data, loading } = useServerData(find, [kind, text]);
  const isAnswered = isTyping && Boolean(text) && text === typed && !loading;
  return { found: (isAnswered && data) || [], isUnknown: isAnswered && data?.length === 0 };
}
