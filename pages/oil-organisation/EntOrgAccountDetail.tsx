import type { ScreenProps } from '@/app/navigation';

import { OrganisationBalanceChangeDetail } from './parts/OrganisationBalanceChangeDetail';

/** Details of a balance change on an organisation's account, as the company sees it. */
export const EntOrgAccountDetail = ({ route }: ScreenProps<'EntOrgAccountDetail'>) => (
  <OrganisationBalanceChangeDetail {...route.params} viewer="enterprise" />
);
