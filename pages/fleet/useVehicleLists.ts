import { api } from '@/app/api';
import { useServerData } from '@/common';

import type { Coded } from './fleet';

type Named = { name: string };
type Answer<Row> = { data?: Row[] | null; failed: boolean; reload: () => Promise<void> };

/** `retry` is only set if loading has failed. */
const listOf = <Row>({ data, failed, reload }: Answer<Row>) => ({
  rows: data ?? [],
  retry: failed && !data ? reload : undefined,
});

/**
 * Loads the kinds, lengths, body types and numbers of axles that the user can select for a vehicle. The body types
 * depend on the vehicle's kind.
 */
export function useVehicleLists(kind?: number) {
  const kinds = useServerData(() => api.fleet.getCarType<Coded[] | null>({}));
  const lengths = useServerData(() => api.fleet.carLengths<Named[] | null>({}));
  const types = useServerData(() => api.fleet.getCarTypes<Named[] | null>({ type: kind }), kind);
  const axles = useServerData(() =>
    api.fleet.valueLabel<{ label: string; value: string }[] | null>({ dicCode: 'carZhouNum' }),
  );
  return { kinds: listOf(kinds), lengths: listOf(lengths), types: listOf(types), axles: listOf(axles) };
}
