import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { SelectHolderPage } from '@/business/oil';

/** Lets the user select who may pay with a Shell card. */
export const QvyhShellEntChargeDriverOil = ({ route }: ScreenProps<'QvyhShellEntChargeDriverOil'>) => (
  <SelectHolderPage userAccountId={route.params.userAccountId} card={route.params.item} services={api.energy} />
);
