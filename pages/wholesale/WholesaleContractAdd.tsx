import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, pushPage, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, FormSelect, matchesSentFields, mayHaveSucceeded, showAlert, showFailure } from '@/common';
import { isSame } from '@/common/data/isSame';
import { toListReply } from '@/common/data/toListReply';

import { newApplication, partOf, partsOf } from './application';

const titles = {
  invoicing: '开票信息',
  accounts: '对公账户信息',
  contacts: '业务员信息',
  quantities: '购油信息',
} as const;

/** Applies for the contract under which a company buys fuel by the ton. */
export const WholesaleContractAdd = observer(function WholesaleContractAdd() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [form, setForm] = useState(newApplication);
  /**
   * Includes text that was typed into a form but not submitted yet. If a user leaves the form to look something up, the
   * text is still there when they come back.
   */
  const typed = useRef({ ...form });
  useDeviceResult('contractTyped', (part) => void Object.assign(typed.current, partOf(part)));
  useDeviceResult('getContractSubmitInfo', (handed) => {
    Object.assign(typed.current, partOf(handed));
    setForm((previous) => ({ ...previous, ...partOf(handed) }));
  });

  const sent = useRef<typeof form>(undefined);

  function leave() {
    sendDeviceEvent('refrasWholesaleContractList');
    goBack();
  }
  async function submit() {
    // A form shows its unsubmitted text when it is opened again, but this text would not be sent.
    const [handed, shown] = [partsOf(form), partsOf(typed.current)];
    const open = (Object.keys(titles) as (keyof typeof titles)[]).find((name) => !isSame(handed[name], shown[name]));
    if (open) return tip(`${titles[open]}还未提交，请进入后点击“提交信息”`);
    // The platform may already have an application, either one that got no reply or one from another user. A company
    // needs only one.
    const known = await toListReply(api.wholesale.contractList<unknown[] | null>());
    if (!known.success) return tip(known.msg);
    if (known.data.length && !matchesSentFields(sent.current, form)) {
      const text = '企业已提交过合同申请，本次填写的内容未提交。如需更正，请联系客服';
      return showAlert(text, { isClickBg: false, okFn: leave });
    }
    if (!known.data.length) {
      sent.current = form;
      const reply = await api.wholesale.submitSignInfo({ ...form, enterpriseId });
      if (!mayHaveSucceeded(reply)) sent.current = undefined;
      if (!reply.success)
        return showFailure(reply, () => pushPage('WholesaleContractList'), tip, '合同申请可能已经提交');
    }
    tip('提交成功');
    leave();
  }

  const { accountList, salesmanList, buyCount, monthBuyCount } = form;
  const part = (
    label: string,
    isFilled: boolean,
    open: (parts: ReturnType<typeof partsOf>) => unknown,
    required = true,
  ) => (
    <FormSelect
      label={label}
      labelWidth={styles.label}
      required={required}
      placeholder="请填写"
      selected={{ value: isFilled ? '已填写' : '' }}
      selectedTextColor={Colors.primary4}
      onPress={() => open(partsOf(typed.current))}
      style={styles.row}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView>
        {part(titles.invoicing, Boolean(form.entName), ({ invoicing }) => goTo('WholesaleInvoicing', invoicing))}
        {part(titles.accounts, accountList.length > 0, ({ accounts }) => goTo('WholesaleCorporateAccountg', accounts))}
        {part(titles.contacts, salesmanList.length > 0, ({ contacts }) => goTo('WholesaleContractSalesman', contacts))}
        {part(
          titles.quantities,
          Boolean(buyCount || monthBuyCount),
          ({ quantities }) => goTo('WholesaleContractOilInfo', quantities),
          false,
        )}
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  row: { paddingHorizontal: 16 },
  label: { width: 130 },
});
