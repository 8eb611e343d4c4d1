import type { ScreenProps } from '@/app/navigation';

import { OrganisationChangeDetail } from './parts/OrganisationChangeDetail';

/** Details of a change of an organisation's account, as its administrator sees it. */
export const DriverOrgAccountDetail = ({ route }: ScreenProps<'DriverOrgAccountDetail'>) => (
  <OrganisationChangeDetail {...route.params} side="administrator" />
);
