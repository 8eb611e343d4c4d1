import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goBack, goTo, sendEvent, tip, useResult } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { BottomSubmitBar, FormSelect, mayBeDone } from '@/common';

import { hasContract, newApplication, partOf } from './application';

/** Applies for the contract under which an enterprise buys oil by the ton. */
export const WholesaleContractAdd = observer(function WholesaleContractAdd() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [form, setForm] = useState(newApplication);
  /** An application got no answer: whether it has arrived is looked up before it is sent again. */
  const isLost = useRef(false);
  useResult('getContractSubmitInfo', (handed) => setForm((now) => ({ ...now, ...partOf(handed) })));

  async function submit() {
    const hadArrived = isLost.current && (await hasContract());
    if (!hadArrived) {
      const reply = await api.wholesale.submitSignInfo({ ...form, enterpriseId });
      isLost.current = !reply.success && mayBeDone(reply);
      if (!reply.success) return tip(reply.msg);
    }
    tip('提交成功');
    sendEvent('refrasWholesaleContractList');
    goBack();
  }

  const { accountList, salesmanList, buyCount, monthBuyCount, ...invoicing } = form;
  const part = (label: string, isFilled: boolean, open: () => unknown, required = true) => (
    <FormSelect
      label={label}
      labelWidth={styles.label}
      required={required}
      placeholder="请填写"
      selected={{ value: isFilled ? '已填写' : '' }}
      selectedTextColor={Colors.primary4}
      onPress={open}
      style={styles.row}
    />
  );
  return (
    <View style={styles.page}>
      <ScrollView>
        {part('开票信息', Boolean(form.entName), () => goTo('WholesaleInvoicing', invoicing))}
        {part('对公账户信息', accountList.length > 0, () => goTo('WholesaleCorporateAccountg', { accountList }))}
        {part('业务员信息', salesmanList.length > 0, () => goTo('WholesaleContractSalesman', { salesmanList }))}
        {part(
          '购油信息',
          Boolean(buyCount || monthBuyCount),
          () => goTo('WholesaleContractOilInfo', { buyCount, monthBuyCount }),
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
