import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import { TransactionDetailPage } from './parts/TransactionDetailPage';

/** Details of a transaction on a company's account. */
export function EntTransactionDetails({ route }: ScreenProps<'EntTransactionDetails'>) {
  const { id } = route.params;
  return <TransactionDetailPage id={id} load={() => api.energy.queryTransactionDetail({ id })} />;
}
