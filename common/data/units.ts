import { useSyncExternalStore } from 'react';

import { api } from '@/app/api';
import { apart, useOnFocus } from '@/app/navigation';
import { store } from '@/app/stores';

export type Unit = { code: string | number; name: string };

let known: { units: readonly Unit[]; failed: boolean } = { units: [], failed: false };
const listeners = new Set<() => void>();

async function load(): Promise<void> {
  const reply = await store.basicStore.questions.reply('units', api.supply.unitList<Unit[]>(), load);
  if (!reply) return;
  const units = (reply.success && reply.data) || [];
  known = { units, failed: !units.length };
  listeners.forEach((listener) => listener());
}

function loadFirst() {
  if (!known.units.length && !store.basicStore.questions.lacks('units')) void apart(load);
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Name of a unit of measure, such as "吨"; empty until the units are known. */
export const unitName = (code?: string | number | null) =>
  known.units.find((unit) => String(unit.code) === String(code))?.name ?? '';

/**
 * Loads the units of measure once for the whole run, and draws the screen again when they are there. After a failure they
 * are asked for again as all that the app needs, and by `retry`.
 */
export function useUnits() {
  const { units, failed } = useSyncExternalStore(subscribe, () => known);
  useOnFocus(loadFirst);
  return { units, unitName, retry: failed ? load : undefined };
}
