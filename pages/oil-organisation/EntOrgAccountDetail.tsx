import type { ScreenProps } from '@/app/navigation';

import { OrganisationChangeDetail } from './parts/OrganisationChangeDetail';

/** One change of an organisation's account, as the enterprise sees it. */
export const EntOrgAccountDetail = ({ route }: ScreenProps<'EntOrgAccountDetail'>) => (
  <OrganisationChangeDetail {...route.params} side="enterprise" />
);
