import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import { useServerData } from '@/common';

import { toPickupDetails } from './pickups';

/** Shows the details of one fuel pickup. */
export const WholesaleOilExtractionDetail = ({ route }: ScreenProps<'WholesaleOilExtractionDetail'>) => (
  <RecordDetailPage
    title="提油详情"
    result={useServerData(api.wholesale.getTake, route.params.id)}
    toDetails={toPickupDetails}
  />
);
