import type { ComponentProps } from 'react';

import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { CardBalanceHistoryPage, optionsOf } from '@/business/oil';

const typeOptions = optionsOf({ 1: '拨油', 2: '拨油退回', 3: '核销', 4: '余额收回', 5: '核销退款' });

type PetroChinaCardBalanceHistoryPageProps = Pick<
  ComponentProps<typeof CardBalanceHistoryPage>,
  'monthFormat' | 'toPeriod'
> & {
  title: string;
  enterpriseId?: string;
  userAccountId?: string;
  /** Maps the selected type codes to those that the request needs. */
  toRequestCodes?: (codes: (number | string)[]) => (number | string)[];
};

/** The balance history of a sub-card of the PetroChina account. */
export const PetroChinaCardBalanceHistoryPage = (props: PetroChinaCardBalanceHistoryPageProps) => (
  <CardBalanceHistoryPage
    {...props}
    {...lists.fuel.queryUserAccountChange}
    typeOptions={typeOptions}
    openBalanceChange={(change) => goTo('DriverAccountDetail', change)}
  />
);
