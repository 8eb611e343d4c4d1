import { api } from '@/app/api';

import { FullRankingPage } from './parts/FullRankingPage';

/** What carriers have transported for the company's cargo sources, by place and goods, with totals. */
export const TotalMoreSource = () => <FullRankingPage load={api.supply.pageTyOrderSourceStatistics} />;
