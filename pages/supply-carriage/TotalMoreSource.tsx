import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** The complete ranking of what was carried for a publisher. */
export const TotalMoreSource = () => <WholeRankingPage load={api.supply.pageTyOrderSourceStatistics<WholeRanking>} />;
