import type { ScreenProps } from '@/app/navigation';
import { EnterpriseGate, QVHeader } from '@/common';

import { StatisticsPage } from './parts/StatisticsPage';
import { SummaryCards } from './parts/SummaryCards';

/** Statistics for a publisher of cargo sources: what was carried for it, and the freight and service fees it owes. */
export const SupplySharingPublishSourceSummary = ({ route }: ScreenProps<'SupplySharingPublishSourceSummary'>) => {
  const { isTab } = route.params;
  return (
    <EnterpriseGate showsJoinDialog header={<QVHeader title="货源统计" renderLeft={isTab ? () => null : undefined} />}>
      <StatisticsPage title="货源统计" isTab={isTab}>
        <SummaryCards companyRole="Publish" />
      </StatisticsPage>
    </EnterpriseGate>
  );
};
