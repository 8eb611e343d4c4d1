import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** The complete ranking of what a carrier has carried. */
export const TotalMore = () => <WholeRankingPage load={api.supply.pageCyOrderSourceStatistics<WholeRanking>} />;
