import { goTo, type ScreenProps } from '@/app/navigation';

import { OrganisationBalanceHistoryPage } from './parts/OrganisationBalanceHistoryPage';

/** The balance history of an organisation's account, as its administrator sees it. */
export const DriverOrgAccountList = ({ route }: ScreenProps<'DriverOrgAccountList'>) => (
  <OrganisationBalanceHistoryPage
    title="账户明细"
    organizationId={route.params.currentEnterprise.organizationId}
    typeOptions={typeOptions}
    openBalanceChange={(change) => goTo('DriverOrgAccountDetail', change)}
  />
);

const typeOptions = [
  { name: '充值', val: 10 },
  { name: '拨油', val: 11 },
  { name: '拨油收回', val: 12 },
  { name: '余额收回', val: 7 },
  { name: '企业收回余额', val: 4 },
];
