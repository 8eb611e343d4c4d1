import type { ScreenProps } from '@/app/navigation';

import { OrganisationBalanceChangeDetail } from './parts/OrganisationBalanceChangeDetail';

/** Details of a balance change on an organisation's account, as its administrator sees it. */
export const DriverOrgAccountDetail = ({ route }: ScreenProps<'DriverOrgAccountDetail'>) => (
  <OrganisationBalanceChangeDetail {...route.params} viewer="administrator" />
);
