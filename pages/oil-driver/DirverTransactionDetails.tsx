import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import { TransactionDetailPage } from './parts/TransactionDetailPage';

/** Details of a transaction on the driver's account. */
export function DirverTransactionDetails({ route }: ScreenProps<'DirverTransactionDetails'>) {
  const { id } = route.params;
  const load = () => api.energy.DriverQueryTransactionDetail({ id });
  return <TransactionDetailPage id={id} load={load} showsLitres />;
}
