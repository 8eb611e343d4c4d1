import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';

import { WriteOffPage } from './parts/WriteOffPage';

/** The company's fuel purchases at PetroChina stations. */
export const OilPlatformWriteOffRecordEnterprise = () => (
  <WriteOffPage
    {...lists.fuel.pageVerification}
    states={{ 1: '未核销', 2: '核销中', 3: '核销失败', 4: '核销成功', 5: '已过期' }}
    paidStateCode={4}
    onClick={({ verificationRecordId = '' }) =>
      goTo('OilPlatformWriteOffRecordEnterpriseDetail', { verificationRecordId })
    }
  />
);
