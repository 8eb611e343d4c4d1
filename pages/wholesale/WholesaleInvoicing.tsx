import type { ScreenProps } from '@/app/navigation';

import { type InvoicingDetails, isIncomplete } from './application';
import { TextFieldsForm } from './parts/TextFieldsForm';

const fields = [
  { name: 'entName', title: '企业名称', required: true },
  { name: 'creditCode', title: '统一社会信用代码', required: true },
  { name: 'openingBank', title: '开户行', required: true },
  { name: 'cardNo', title: '银行账号', required: true, keyboardType: 'number-pad' },
  { name: 'address', title: '企业地址', required: true },
  { name: 'financeName', title: '财务联系人', required: true },
  { name: 'financeMobile', title: '财务联系电话', required: true, keyboardType: 'phone-pad' },
] as const;

/** Mobile numbers, landline numbers with an area code, and 400 service numbers. */
const phonePattern = /^(1[3-9]\d{9}|0\d{2,3}-?\d{7,8}|400-?\d{3}-?\d{4})$/;

/** The 18 characters of a credit code, or the 15 of an older tax number. */
const creditCodePattern = /^[A-Za-z0-9]{15}([A-Za-z0-9]{3})?$/;

function validate(invoicing: InvoicingDetails) {
  if (isIncomplete(invoicing)) return '请填写完整信息';
  if (!creditCodePattern.test(invoicing.creditCode.trim())) return '请输入正确的统一社会信用代码';
  return phonePattern.test(invoicing.financeMobile.trim()) ? undefined : '请输入正确的财务联系电话';
}

/** The form for a company's invoicing details. */
export const WholesaleInvoicing = ({ route }: ScreenProps<'WholesaleInvoicing'>) => (
  <TextFieldsForm fields={fields} initialValues={route.params} type={1} validate={validate} />
);
