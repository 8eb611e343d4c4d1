/*
 * Passes two quantity fields to the shared text form, prefilled from the route parameters. For
 * type 4, `toApplicationFields` returns the sent values unchanged.
 */
import type { ScreenProps } from '@/app/navigation';

import { TextFieldsForm } from './parts/TextFieldsForm';

const fields = [
  { name: 'buyCount', title: '预计购买数量', unit: '吨', keyboardType: 'decimal-pad' },
  { name: 'monthBuyCount', title: '月均购买数量', unit: '吨', keyboardType: 'decimal-pad' },
] as const;

/** Asks how much fuel a company expects to buy. */
export const WholesaleContractOilInfo = ({ route }: ScreenProps<'WholesaleContractOilInfo'>) => (
  <TextFieldsForm fields={fields} initialValues={route.params} type={4} />
);
