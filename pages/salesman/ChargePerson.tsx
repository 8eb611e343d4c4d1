import { goTo } from '@/app/navigation';
import { CustomerPickPage } from '@/business/customers';

/** Lets the user select a customer for a form, or add one that is missing. */
export const ChargePerson = () => (
  <CustomerPickPage onAdd={() => goTo('AddOrEditOwner', { detail: {}, type: 'add' })} />
);
