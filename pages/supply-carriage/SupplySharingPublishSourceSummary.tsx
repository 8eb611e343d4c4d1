import type { ScreenProps } from '@/app/navigation';
import { EnterpriseGate } from '@/common';

import { StatisticsPage } from './parts/StatisticsPage';
import { SummaryCards } from './parts/SummaryCards';

/** What a publisher's sources have moved, and what he owes for it. */
export const SupplySharingPublishSourceSummary = ({ route }: ScreenProps<'SupplySharingPublishSourceSummary'>) => (
  <EnterpriseGate ask>
    <StatisticsPage title="货源统计" isTab={route.params.isTab}>
      <SummaryCards side="Publish" />
    </StatisticsPage>
  </EnterpriseGate>
);
