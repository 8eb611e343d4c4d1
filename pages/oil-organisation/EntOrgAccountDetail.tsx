import type { ScreenProps } from '@/app/navigation';

import { OrganisationChangeDetail } from './parts/OrganisationChangeDetail';

/** Details of a balance change on an organisation's account, as the company sees it. */
export const EntOrgAccountDetail = ({ route }: ScreenProps<'EntOrgAccountDetail'>) => (
  <OrganisationChangeDetail {...route.params} viewer="enterprise" />
);
