/*
 * Collects a new freight price, its start date and a remark for one contract, and uploads them as
 * a price adjustment. The typed values share one state object, while the unit is kept apart
 * because its default is derived from the loaded contract and the unit list. Submitting checks
 * price, unit and date in that order before anything is sent. After a successful upload the page
 * notifies the contract list and closes; after a failure it stays open with the entered values.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goBack, goTo, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { cleanAmount } from '@/app/utils';
import {
  BottomSubmitBar,
  FormInput,
  FormSelect,
  HeaderButton,
  QVHeader,
  RecordHeading,
  showFailure,
  Text,
  useServerDataWithoutToast,
  useUnits,
} from '@/common';

import { formStyles } from './parts/formStyles';
import { RemarkField } from './parts/RemarkModal';
import { UnitButton } from './parts/UnitButton';

/** The form for adding a price adjustment letter, which changes a contract's freight price from a given date. */
export function ContractPriceUpload({ route }: ScreenProps<'ContractPriceUpload'>) {
  // `id` identifies the contract in the upload, while `contractNo` is used to load it and to open
  // its earlier letters.
  const { id, contractNo = '', contractName, custName } = route.params.detail;
  const { units } = useUnits();
  // Load the contract, because the list that opens this page does not contain the contract's unit.
  const { data, loading, failureReason } = useServerDataWithoutToast(api.contract.contractDetail, { contractNo });
  const [letter, setLetter] = useState({ amountPer: '', carryTime: '', remark: '', originFileId: '' });
  const [selectedUnitCode, setSelectedUnitCode] = useState('');
  // Merges into the previous state instead of the `letter` of this render, so that a date returned
  // after a long wait in the picker can't undo text entered since.
  const change = (fields: Partial<typeof letter>) => setLetter((previous) => ({ ...previous, ...fields }));
  // A failure with a reason counts as a reply, so the form then suggests a unit although `data` is
  // missing.
  const hasNoReply = !data && (loading || failureReason === ''); // without a reply, the user has to select the unit
  // Codes are compared as strings because they may be numbers on one side. The first unit is used
  // when the contract's unit is unset or isn't in the list.
  const suggestedUnit = units.find(({ code }) => String(code) === String(data?.amountPerUnit)) ?? units[0];
  // The user's choice wins over the suggestion. With no choice and a contract unit of 2 that is in
  // the list, this is "2"; while the contract is still loading it is empty, and `submit` stops at
  // the unit check.
  const amountPerUnit = selectedUnitCode || (hasNoReply ? '' : String(suggestedUnit?.code ?? ''));

  const openLetters = () => goTo('ContractPriceRecord', { contractNo });

  async function selectDate() {
    const date = await DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title: '日期选择',
      themeColor: Colors.primary4,
      wrapSelectorWheel: true,
      showFocusDateInfo: 0,
      defaultTime: letter.carryTime,
      minTime: dayjs().format('YYYY-MM-DD'),
    });
    // Without a date from the picker, the date selected earlier stays.
    if (date) change({ carryTime: dayjs(date).format('YYYY-MM-DD') });
  }
  async function submit() {
    // An empty text and "0.00" both become 0, and text that isn't a number becomes NaN, so this
    // one check rejects all of them.
    if (!Number(letter.amountPer)) return tip('调整后运费单价不能为空');
    if (!amountPerUnit) return tip('请选择运费单位');
    if (!letter.carryTime) return tip('请选择开始执行日期');
    // `amountPerUnit` is added separately because it is derived and not part of `letter`.
    const reply = await api.contract.uploadAdjust({ id, ...letter, amountPerUnit });
    if (!reply.success) return showFailure(reply, openLetters, tip, '调价函可能已经上传');
    tip('调价成功');
    // `TransportContractList` listens for this event name, so both places have to use the same
    // one.
    sendDeviceEvent('rfContractList');
    goBack();
  }

  return (
    <View style={styles.page}>
      <QVHeader title="上传调价函" renderRight={() => <HeaderButton text="调价函记录" onClick={openLetters} />} />
      <RecordHeading title={contractName} details={[custName]} style={styles.contract} />
      <ScrollView keyboardShouldPersistTaps="handled" style={styles.form}>
        <FormInput
          label="调整后运费单价"
          labelWidth={formStyles.labelWidth}
          required
          keyboardType="decimal-pad"
          maxLength={200}
          value={letter.amountPer}
          onChange={(text) => change({ amountPer: cleanAmount(text) })}
          iconVisible
          renderRight={() => (
            <UnitButton prefix="元/ " title="选择运费单位" unit={amountPerUnit} onChange={setSelectedUnitCode} />
          )}
          style={formStyles.row}
        />
        <FormSelect
          label="开始执行日期"
          labelWidth={formStyles.labelWidth}
          required
          placeholder="请选择日期"
          selected={{ value: letter.carryTime }}
          onPress={selectDate}
          style={formStyles.row}
        />
        <View style={styles.card}>
          <Text style={styles.title}>备注</Text>
          <RemarkField remark={letter.remark} changeRemark={(remark) => change({ remark })} />
          <Text style={styles.title}>调价函附件</Text>
          <Text style={[formStyles.secondaryText, styles.unsupportedText]}>暂不支持调价函附件</Text>
        </View>
      </ScrollView>
      <BottomSubmitBar title="提交" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  contract: { paddingHorizontal: px2dp(32) },
  form: { flex: 1, paddingTop: px2dp(20), backgroundColor: Colors.fill4 },
  card: { marginTop: px2dp(20), paddingVertical: px2dp(24), backgroundColor: Colors.fill1 },
  title: { paddingHorizontal: px2dp(32), fontSize: px2dp(30), lineHeight: px2dp(42), color: '#333' },
  unsupportedText: { paddingHorizontal: px2dp(32), paddingTop: px2dp(12) },
});
