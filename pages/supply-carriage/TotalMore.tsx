import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** What the company has transported as a carrier, by place and goods, with totals. */
export const TotalMore = () => <WholeRankingPage load={api.supply.pageCyOrderSourceStatistics<WholeRanking>} />;
