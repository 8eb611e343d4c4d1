import { goTo } from '@/app/navigation';
import { CustomerPickPage } from '@/business/customers';

/** The page to select a customer for a form. A missing customer can be added there. */
export const ChargePerson = () => (
  <CustomerPickPage onAdd={() => goTo('AddOrEditOwner', { detail: {}, type: 'add' })} />
);
