import { WriteOffPage } from './parts/WriteOffPage';

/** Refuels at the platform's own stations. */
export const OilPlatformWriteOffRecordEnterpriseQvyz = () => (
  <WriteOffPage
    url="energy-app-api/api/v1/ent/verification/pageVerification"
    states={{ 1: '已核销', 2: '已退款' }}
    done={1}
  />
);
