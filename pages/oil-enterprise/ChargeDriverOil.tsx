import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { SelectHolderPage } from '@/business/oil';

/** Lets the user select who may pay with a sub-card of the PetroChina account. */
export const ChargeDriverOil = ({ route }: ScreenProps<'ChargeDriverOil'>) => (
  <SelectHolderPage userAccountId={route.params.userAccountId} card={route.params.item} services={api.rebate} />
);
