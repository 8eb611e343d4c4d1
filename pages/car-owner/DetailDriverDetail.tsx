/*
 * Hands the person from the route's parameters to `PersonPage`; the count comes from
 * `wayBillCount`, whereas `DriverDetail` reads `waybillCount`.
 */
import type { ScreenProps } from '@/app/navigation';

import { PersonPage } from './parts/PersonPage';

/** Shows the cargo owner of a waybill. */
export function DetailDriverDetail({ route }: ScreenProps<'DetailDriverDetail'>) {
  const { data: person } = route.params;
  const stats = [{ value: person.wayBillCount, caption: '运单量(单)' }];
  return <PersonPage title="货主详情" person={person} stats={stats} callButtonText="联系货主" />;
}
