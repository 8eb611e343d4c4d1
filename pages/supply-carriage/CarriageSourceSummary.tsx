import { StatisticsPage } from './parts/StatisticsPage';
import { SummaryCards } from './parts/SummaryCards';

/** Statistics for a carrier: what it has carried for others, the freight it earns, and the service fees it owes. */
export const CarriageSourceSummary = () => (
  <StatisticsPage title="承运运单统计">
    <SummaryCards companyRole="Carriage" />
  </StatisticsPage>
);
