import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** The complete ranking of a publisher. */
export const TotalMoreSource = () => <WholeRankingPage load={api.supply.pageTyOrderSourceStatistics<WholeRanking>} />;
