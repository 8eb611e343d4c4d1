import { CustomerPickPage } from '@/business/customers';

/** The company's customers, to take one for an order. */
export const ChangeCustInfo = () => <CustomerPickPage />;
