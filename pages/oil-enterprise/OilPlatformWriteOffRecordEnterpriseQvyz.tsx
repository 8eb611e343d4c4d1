import { lists } from '@/app/api/tables/lists';

import { WriteOffPage } from './parts/WriteOffPage';

/** The company's fuel purchases at the platform's own stations. */
export const OilPlatformWriteOffRecordEnterpriseQvyz = () => (
  <WriteOffPage {...lists.energy.pageVerification} states={{ 1: '已核销', 2: '已退款' }} paidStateCode={1} />
);
