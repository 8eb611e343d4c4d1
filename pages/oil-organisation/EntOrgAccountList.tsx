import { goTo, type ScreenProps } from '@/app/navigation';

import { OrganisationBalanceHistoryPage } from './parts/OrganisationBalanceHistoryPage';

/** The balance history of an organisation's account, as the company sees it. */
export const EntOrgAccountList = ({ route }: ScreenProps<'EntOrgAccountList'>) => (
  <OrganisationBalanceHistoryPage
    title="机构账户明细"
    organizationId={route.params.item.organizationId}
    typeOptions={typeOptions}
    openBalanceChange={(change) => goTo('EntOrgAccountDetail', change)}
  />
);

const typeOptions = [
  { name: '拨油', val: 11 },
  { name: '拨油收回', val: 12 },
  { name: '机构充值', val: 10 },
  { name: '余额收回', val: 7 },
  { name: '企业余额收回', val: 4 },
];
