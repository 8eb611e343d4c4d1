/*
 * Queries one transaction by the route's id through `queryTransactionDetail` and passes the whole
 * request result to the shared detail page, leaving `showsLitres` unset.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { TransactionDetailPage } from './parts/TransactionDetailPage';

/** Details of a transaction on a company's account. */
export function EntTransactionDetails({ route }: ScreenProps<'EntTransactionDetails'>) {
  const { id } = route.params;
  return <TransactionDetailPage result={useServerData(api.energy.queryTransactionDetail, { id })} />;
}
