import { api } from '@/app/api';

import { FullRankingPage } from './parts/FullRankingPage';

/** What the company has transported as a carrier, by place and goods, with totals. */
export const TotalMore = () => <FullRankingPage load={api.supply.pageCyOrderSourceStatistics} />;
