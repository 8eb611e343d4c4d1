import type { ScreenProps } from '@/app/navigation';

import { SubCardChanges } from './parts/SubCardChanges';

/** What went through a sub-card, as the enterprise sees it. */
export const DriverAccountChangeRecord = ({ route }: ScreenProps<'DriverAccountChangeRecord'>) => {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  return <SubCardChanges title="油卡明细" enterpriseId={enterpriseId} userAccountId={userAccountId} />;
};
