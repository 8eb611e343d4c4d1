/*
 * Passes the fields of a bank account and a highlighted notice to the shared list form, which
 * starts with `route.params.accountList`. For type 2, `toApplicationFields` puts the sent entries
 * under `accountList`.
 */
import { StyleSheet } from 'react-native';

import type { ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

import { EntryListForm } from './parts/EntryListForm';

/**
 * The names are the keys of `CorporateAccount`. Here `cardNo` is a bank account number, whereas in
 * `BusinessContact` it is an identity card number.
 */
const fields = [
  { name: 'enterpriseAccountName', title: '开户名称' },
  { name: 'cardNo', title: '开户账号', keyboardType: 'number-pad' },
  { name: 'openingBank', title: '开户行' },
] as const;

const notice = '注意：请填写公司正确的对公账户信息，需保证信息真实有效，与我司的往来打款必须使用提供的对公账户信息。';

/** Asks for the bank accounts from which a company will pay. */
export const WholesaleCorporateAccountg = ({ route }: ScreenProps<'WholesaleCorporateAccountg'>) => (
  <EntryListForm
    title="对公账户"
    addButtonText="添加对公账户"
    fields={fields}
    initialEntries={route.params.accountList}
    notice={<Text style={styles.notice}>{notice}</Text>}
    type={2}
  />
);

const styles = StyleSheet.create({
  notice: {
    padding: px2dp(24),
    fontSize: px2dp(26),
    lineHeight: px2dp(38),
    color: Colors.warning4,
    backgroundColor: Colors.warning1,
  },
});
