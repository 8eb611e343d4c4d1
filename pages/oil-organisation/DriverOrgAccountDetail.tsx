import type { ScreenProps } from '@/app/navigation';

import { OrganisationChangeDetail } from './parts/OrganisationChangeDetail';

/** Details of a balance change on an organisation's account, as its administrator sees it. */
export const DriverOrgAccountDetail = ({ route }: ScreenProps<'DriverOrgAccountDetail'>) => (
  <OrganisationChangeDetail {...route.params} viewer="administrator" />
);
