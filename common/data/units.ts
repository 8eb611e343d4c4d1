import { useSyncExternalStore } from 'react';

import { api } from '@/app/api';
import { apart, useOnFocus } from '@/app/navigation';

export type Unit = { code: string | number; name: string };

let known: { units: readonly Unit[]; failed: boolean } = { units: [], failed: false };
let coming: Promise<void> | undefined;
const listeners = new Set<() => void>();

async function fetchUnits() {
  const reply = await api.supply.unitList<Unit[]>();
  const units = (reply.success && reply.data) || [];
  known = { units, failed: !units.length };
  if (known.failed) coming = undefined;
  listeners.forEach((listener) => listener());
}
const ask = () => (coming ??= apart(fetchUnits));

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Name of a unit of measure, such as "吨"; empty until the units are known. */
export const unitName = (code?: string | number | null) =>
  known.units.find((unit) => String(unit.code) === String(code))?.name ?? '';

/**
 * Loads the units of measure once for the whole run, and draws the screen again when they are there. After a failure each
 * screen that comes to the front asks again, and `retry` does.
 */
export function useUnits() {
  const { units, failed } = useSyncExternalStore(subscribe, () => known);
  useOnFocus(() => void ask());
  return { units, unitName, retry: failed ? ask : undefined };
}
