import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** The carrier's ranking in full. */
export const TotalMore = () => <WholeRankingPage load={api.supply.pageCyOrderSourceStatistics<WholeRanking>} />;
