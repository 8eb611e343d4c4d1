import type { ScreenProps } from '@/app/navigation';

import { OrganisationChangeDetail } from './parts/OrganisationChangeDetail';

/** Details of a change of an organisation's account, as the company sees it. */
export const EntOrgAccountDetail = ({ route }: ScreenProps<'EntOrgAccountDetail'>) => (
  <OrganisationChangeDetail {...route.params} side="enterprise" />
);
