import { goTo } from '@/app/navigation';
import { CustomerPickPage } from '@/business/customers';

/** A customer for a form; one that is still missing can be added on the way. */
export const ChargePerson = () => (
  <CustomerPickPage onAdd={() => goTo('AddOrEditOwner', { detail: {}, type: 'add' })} />
);
