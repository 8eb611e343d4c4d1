/*
 * Loads a vehicle's trips in one period with their fuel figures and hands them to the shared
 * `TripsPage`. Pressing the button of a trip opens its fuel purchases.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { FuelStats } from './parts/FuelStats';
import { TripCard } from './parts/TripCard';
import { TripsPage } from './parts/TripsPage';
import { toTripsParams } from './trips';

/** Shows how much fuel a vehicle used on each trip in the period. */
export function VehOilDetail({ route: { params } }: ScreenProps<'VehOilDetail'>) {
  // The tiles take the average consumption and the number of trips from this `item`, not from the
  // reply, so they are filled before the trips have loaded and do not change with them.
  const { item, startTime, endTime } = params;
  const result = useServerData(
    api.fleet.queryGroupAndWaybillOilConsume,
    toTripsParams(item.carNo, { startTime, endTime }),
  );
  const { data } = result;
  return (
    <TripsPage
      title={`${item.carNo}油耗详情`}
      result={result}
      tiles={[
        ['平均实际油耗(L/百公里)', item.averageConsumption],
        ['总趟数', item.waybillCount],
      ]}
      period={{ startTime, endTime }}
      trips={data?.list ?? []}
      renderTrip={(trip, num) => (
        <TripCard
          key={num}
          num={num}
          item={trip}
          buttonText="用油明细"
          toMingxi={(selectedTrip) => goTo('VehOilMinDetail', { item: selectedTrip })}
        >
          <FuelStats item={trip} />
        </TripCard>
      )}
    />
  );
}
