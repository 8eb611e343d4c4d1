import type { ScreenProps } from '@/app/navigation';

import { PetroChinaCardBalanceHistoryPage } from './parts/PetroChinaCardBalanceHistoryPage';

/** The balance history of a sub-card, as the company sees it. */
export const DriverAccountChangeRecord = ({ route }: ScreenProps<'DriverAccountChangeRecord'>) => {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  return (
    <PetroChinaCardBalanceHistoryPage title="油卡明细" enterpriseId={enterpriseId} userAccountId={userAccountId} />
  );
};
