import { goTo } from '@/app/navigation';
import { SelectCustomerPage } from '@/business/customers';

/** Lets the user select a customer for a form, or add one that is missing. */
export const ChargePerson = () => (
  <SelectCustomerPage onAdd={() => goTo('AddOrEditOwner', { detail: {}, type: 'add' })} />
);
