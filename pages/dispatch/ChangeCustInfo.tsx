import { CustomerPickPage } from '@/business/customers';

/** The page to select one of the company's customers for an order. */
export const ChangeCustInfo = () => <CustomerPickPage />;
