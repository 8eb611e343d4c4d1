import { useEffect, useSyncExternalStore } from 'react';

import { api } from '@/app/api';

export type Unit = { code: string | number; name: string };

let units: readonly Unit[] = [];
let coming: Promise<void> | undefined;
const listeners = new Set<() => void>();

async function fetchUnits() {
  const reply = await api.supply.unitList<Unit[] | null>();
  if (reply.success && reply.data?.length) {
    units = reply.data;
    listeners.forEach((listener) => listener());
  } else coming = undefined;
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Name of a unit of measure, such as "吨"; empty until the units are known. */
export const unitName = (code?: string | number | null) =>
  units.find((unit) => String(unit.code) === String(code))?.name ?? '';

/** Loads the units of measure once for the whole run, and draws the screen again when they are there. */
export function useUnits() {
  const known = useSyncExternalStore(subscribe, () => units);
  useEffect(() => {
    coming ??= fetchUnits();
  }, []);
  return { units: known, unitName };
}
