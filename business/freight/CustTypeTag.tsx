import { QVTag } from '@/common';

/** Shows whether a customer is a person or a company. */
export const CustTypeTag = ({ type }: { type?: number | string }) =>
  Number(type) === 1 ? <QVTag name="个人" /> : <QVTag name="企业" type="blue" />;
