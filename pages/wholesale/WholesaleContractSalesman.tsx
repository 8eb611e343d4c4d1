/*
 * Passes the fields of a contact to the shared list form, which starts with
 * `route.params.salesmanList`. For type 3, `toApplicationFields` puts the sent entries under
 * `salesmanList`.
 */
import type { ScreenProps } from '@/app/navigation';

import { EntryListForm } from './parts/EntryListForm';

/**
 * The names must stay the keys of `BusinessContact`.
 */
const fields = [
  { name: 'name', title: '姓名' },
  { name: 'phone', title: '手机号', keyboardType: 'number-pad' },
  { name: 'cardNo', title: '身份证号' },
  { name: 'wechatNumber', title: '微信号' },
  { name: 'salesmanAddress', title: '送达地址' },
] as const;

/** Asks for the people at a company whom the platform can contact. */
export const WholesaleContractSalesman = ({ route }: ScreenProps<'WholesaleContractSalesman'>) => (
  <EntryListForm
    title="业务联系员"
    addButtonText="添加业务员"
    fields={fields}
    initialEntries={route.params.salesmanList}
    type={3}
  />
);
