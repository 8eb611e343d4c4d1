import { api } from '@/app/api';

import { type WholeRanking, WholeRankingPage } from './parts/WholeRankingPage';

/** The publisher's ranking in full. */
export const TotalMoreSource = () => <WholeRankingPage load={api.supply.pageTyOrderSourceStatistics<WholeRanking>} />;
