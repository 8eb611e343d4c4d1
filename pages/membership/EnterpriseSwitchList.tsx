import { api } from '@/app/api';
import { store } from '@/app/stores';
import { listFrom } from '@/common';
import { iconAssets } from '@/images';

import { EnterpriseSearch } from './parts/EnterpriseSearch';

/** Lists the user's companies. Tapping one makes it the company that the user acts for. */
export const EnterpriseSwitchList = () => (
  <EnterpriseSearch
    loadByName={(entName) => listFrom(api.user.userLogined)({ entName })}
    icon={iconAssets.iconCompanyYellow}
    emptyText="您暂时还没有企业可以选择~"
    onSelect={store.userStore.switchEnterprise}
  />
);
