/*
 * Takes a transaction id from the route, queries it through the driver's endpoint and hands the
 * whole request result to the shared detail page with `showsLitres` set.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { TransactionDetailPage } from './parts/TransactionDetailPage';

/** Details of a transaction on the driver's account. */
export function DirverTransactionDetails({ route }: ScreenProps<'DirverTransactionDetails'>) {
  const { id } = route.params;
  return <TransactionDetailPage result={useServerData(api.energy.DriverQueryTransactionDetail, { id })} showsLitres />;
}
