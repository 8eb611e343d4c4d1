import { api } from '@/app/api';
import { useServerData } from '@/common';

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
  const kindsResult = useServerData(api.fleet.getCarType, {});
  const lengthsResult = useServerData(api.fleet.carLengths, {});
  const bodyTypesResult = useServerData(api.fleet.getCarTypes, { type: kind });
  const axlesResult = useServerData(api.fleet.valueLabel, { dicCode: 'carZhouNum' });
  return {
    kinds: toRowsWithRetry(kindsResult),
    lengths: toRowsWithRetry(lengthsResult),
    bodyTypes: toRowsWithRetry(bodyTypesResult),
    axles: toRowsWithRetry(axlesResult),
  };
}
