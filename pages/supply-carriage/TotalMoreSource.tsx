import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** What carriers have transported for the company's cargo sources, by place and goods, with totals. */
export const TotalMoreSource = () => <WholeRankingPage load={api.supply.pageTyOrderSourceStatistics<WholeRanking>} />;
