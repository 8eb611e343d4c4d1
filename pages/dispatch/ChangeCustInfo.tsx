import { CustomerPickPage } from '@/common/customers';

/** The company's customers, to take one for an order. */
export const ChangeCustInfo = () => <CustomerPickPage />;
