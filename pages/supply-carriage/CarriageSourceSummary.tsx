import { StatisticsPage } from './parts/StatisticsPage';
import { SummaryCards } from './parts/SummaryCards';

/** What a company has carried for others, and what it gets and owes for it. */
export const CarriageSourceSummary = () => (
  <StatisticsPage title="承运运单统计">
    <SummaryCards side="Carriage" />
  </StatisticsPage>
);
