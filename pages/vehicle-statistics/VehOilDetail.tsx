import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { OilFigures } from './parts/OilFigures';
import { TripCard } from './parts/TripCard';
import { TripsPage } from './parts/TripsPage';
import { askedFor, type Trip } from './trips';

/** Shows how much fuel a vehicle used on each trip in the period. */
export function VehOilDetail({ route: { params } }: ScreenProps<'VehOilDetail'>) {
  const { item, startTime, endTime } = params;
  const answer = useServerData(() =>
    api.fleet.queryGroupAndWaybillOilConsume<{ list?: Trip[] | null } | null>(
      askedFor(item.carNo, { startTime, endTime }),
    ),
  );
  const { data } = answer;
  return (
    <TripsPage
      title={`${item.carNo}油耗详情`}
      result={answer}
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
          button="用油明细"
          toMingxi={(chosen) => goTo('VehOilMinDetail', { item: chosen })}
        >
          <OilFigures item={trip} />
        </TripCard>
      )}
    />
  );
}
