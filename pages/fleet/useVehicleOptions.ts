import { api } from '@/app/api';
import type { EnumValue } from '@/app/utils';
import { useServerData } from '@/common';

type NamedItem = { name: string };
type ListResult<Row> = { data?: Row[] | null; failed: boolean; reload: () => Promise<void> };

/** `retry` is only set if loading has failed. */
const toRowsWithRetry = <Row>({ data, failed, reload }: ListResult<Row>) => ({
  rows: data ?? [],
  retry: failed && !data ? reload : undefined,
});

/**
 * Loads the kinds, lengths, body types and numbers of axles that the user can select for a vehicle. The body types
 * depend on the vehicle's kind.
 */
export function useVehicleOptions(kind?: number) {
  const kindsResult = useServerData(() => api.fleet.getCarType<EnumValue[] | null>({}));
  const lengthsResult = useServerData(() => api.fleet.carLengths<NamedItem[] | null>({}));
  const bodyTypesResult = useServerData(() => api.fleet.getCarTypes<NamedItem[] | null>({ type: kind }), kind);
  const axlesResult = useServerData(() =>
    api.fleet.valueLabel<{ label: string; value: string }[] | null>({ dicCode: 'carZhouNum' }),
  );
  return {
    kinds: toRowsWithRetry(kindsResult),
    lengths: toRowsWithRetry(lengthsResult),
    bodyTypes: toRowsWithRetry(bodyTypesResult),
    axles: toRowsWithRetry(axlesResult),
  };
}
