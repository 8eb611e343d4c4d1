import { SelectCustomerPage } from '@/business/customers';

/** Lets the user select one of the company's customers for an order. */
export const ChangeCustInfo = () => <SelectCustomerPage />;
