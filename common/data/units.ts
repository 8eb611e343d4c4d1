import { api } from '@/app/api';
import { createSharedState } from '@/app/host';
import { runDetached, useOnFocus } from '@/app/navigation';
import { store } from '@/app/stores';

/** A unit of measure, such as "ton", which is called 吨. */
export type Unit = { code: string; name: string };

const unitsState = createSharedState<{ units: readonly Unit[]; failed: boolean }>({ units: [], failed: false });

async function load(): Promise<void> {
  const reply = await store.basicStore.requestTracker.getLatest('units', api.supply.unitList(), load);
  if (!reply) return;
  const units = (reply.success && reply.data) || [];
  unitsState.set({ units, failed: !units.length });
}

function loadIfNeeded() {
  if (!unitsState.get().units.length && !store.basicStore.requestTracker.loadStateOf('units')) void runDetached(load);
}

/** Returns the name of a unit of measure, such as "吨", or an empty string until the units have loaded. */
export const unitNameOf = (code?: string | number | null) =>
  unitsState.get().units.find((unit) => String(unit.code) === String(code))?.name ?? '';

/**
 * Loads the units of measure once per app start. If the request fails, the app retries automatically, and also when
 * `retry` is called.
 */
export function useUnits() {
  const { units, failed } = unitsState.use();
  useOnFocus(loadIfNeeded);
  return { units, unitNameOf, retry: failed ? load : undefined };
}
