import { type ScreenProps, sendEvent, tip } from '@/app/navigation';

import { type Invoicing, isIncomplete } from './application';
import { TextsForm } from './parts/TextsForm';

const fields = [
  { name: 'entName', title: '企业名称', required: true },
  { name: 'creditCode', title: '统一社会信用代码', required: true },
  { name: 'openingBank', title: '开户行', required: true },
  { name: 'cardNo', title: '银行账号', required: true, keyboardType: 'number-pad' },
  { name: 'address', title: '企业地址', required: true },
  { name: 'financeName', title: '财务联系人', required: true },
  { name: 'financeMobile', title: '财务联系电话', required: true, keyboardType: 'number-pad' },
] as const;

function hand(params: Invoicing) {
  if (isIncomplete(params)) {
    tip('请填写完整信息');
    return false;
  }
  sendEvent('getContractSubmitInfo', { type: 1, params });
  return true;
}

/** What has to stand on a company's invoices. */
export const WholesaleInvoicing = ({ route }: ScreenProps<'WholesaleInvoicing'>) => (
  <TextsForm fields={fields} start={route.params} onSubmit={hand} />
);
