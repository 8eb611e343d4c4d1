/*
 * Loads a vehicle's trips with their income and cost for one period and passes them to the shared
 * `TripsPage`, which gets the tiles, the period and a function that renders a trip. Pressing the
 * button of a trip opens its cost details with that trip as the parameter.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { StatRow, useServerData } from '@/common';

import { AmountText } from './parts/AmountText';
import { statTextStyle } from './parts/StatTiles';
import { TripCard } from './parts/TripCard';
import { TripsPage } from './parts/TripsPage';
import { toTripsParams } from './trips';

/** Shows what a vehicle earned and cost on each trip in the period. */
export function VehIncomeDetail({ route: { params } }: ScreenProps<'VehIncomeDetail'>) {
  const { item, startTime, endTime } = params;
  const result = useServerData(api.fleet.queryGroupAndWaybillProfit, toTripsParams(item.carNo, { startTime, endTime }));
  // Undefined until a reply has arrived: the amounts are then blank and the list of trips is
  // empty. In a trip, `??` puts "--" only in place of null or undefined, so an amount of 0 stays
  // visible.
  const { data } = result;
  return (
    <TripsPage
      title={`${item.carNo}收入/成本`}
      result={result}
      tiles={[
        ['总收入(元)', <AmountText key="income" value={data?.income} separator=" " style={statTextStyle} />],
        ['总成本(元)', <AmountText key="cost" value={data?.expenditure} separator=" " style={statTextStyle} />],
        ['总趟数', data?.pageInfo?.total],
      ]}
      period={{ startTime, endTime }}
      trips={data?.pageInfo?.list ?? []}
      renderTrip={(trip, num) => (
        <TripCard
          key={num}
          num={num}
          item={trip}
          buttonText="成本明细"
          toMingxi={(selectedTrip) => goTo('VehMinIncomeDetail', { item: selectedTrip })}
        >
          <StatRow
            stats={[
              ['收入(元)', trip.income ?? '--'],
              ['成本(元)', trip.expenditure ?? '--'],
            ]}
          />
        </TripCard>
      )}
    />
  );
}
