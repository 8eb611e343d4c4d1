import type { ScreenProps } from '@/app/navigation';

import { SubCardChanges } from './parts/SubCardChanges';

/** The balance history of a sub-card, as the company sees it. */
export const DriverAccountChangeRecord = ({ route }: ScreenProps<'DriverAccountChangeRecord'>) => {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  return <SubCardChanges title="油卡明细" enterpriseId={enterpriseId} userAccountId={userAccountId} />;
};
