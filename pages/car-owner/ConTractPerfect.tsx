/*
 * Lets the user fill in the open fields of a vehicle's contract and submits them to generate it.
 * The fields from the route are copied into state, edited by their index in the full list, and
 * sent back whole, including those that are not shown. The state in the reply then decides whether
 * the contract itself or a page with a QR code opens.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { DataModule } from '@/app/host';
import { goTo, pushPage, type ScreenProps, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { FormInput, FormSelect, showFailure, Text, WideButton, withProgress } from '@/common';
import { ClearButton } from '@/common/forms/ClearButton';

import type { ContractField } from './contracts';

/** Whether the user fills in this field: a text, a number or a date. The platform fills in all others. */
const isEditable = ({ templateClauseKeyType: type }: ContractField) => type === 1 || type === 2 || type === 3;
/**
 * A value of spaces alone counts as empty, as does a missing one. The text "0" counts as filled
 * in.
 */
const isEmpty = ({ templateClauseValue }: ContractField) => !templateClauseValue?.trim();

/** A form for filling in the fields of a vehicle's contract before signing it. */
export function ConTractPerfect({ route }: ScreenProps<'ConTractPerfect'>) {
  const { data, routerFrom } = route.params;
  const [fields, setFields] = useState(data.list ?? []);

  // Builds on the previous state, so a date that arrives late from the picker does not undo other
  // edits. The index refers to the full list and not to the visible rows.
  const fillField = (index: number, templateClauseValue: string) =>
    setFields((previous) => previous.map((field, i) => (i === index ? { ...field, templateClauseValue } : field)));
  async function selectDate(index: number) {
    const { templateClauseName: title, templateClauseValue } = fields[index];
    // An empty value becomes undefined, so the picker receives no default instead of a blank text
    // that is not a date.
    const defaultTime = templateClauseValue || undefined;
    const date = await DataModule.selectDate({ format: 'yyyy-MM-dd', title, defaultTime });
    // Without a chosen date, the field keeps its earlier value.
    if (date) fillField(index, date);
  }

  async function submit() {
    // Checks only the fields that the user can see. An empty field that the platform fills in must
    // not block the form, because the user could not correct it.
    if (fields.some((field) => isEditable(field) && isEmpty(field))) return tip('请完善');
    const reply = await withProgress('加载中', () =>
      requireData(api.contract.perfectCarAppContractClause({ bizId: data.bizId, list: fields })),
    );
    // A failure does not prove that no contract was generated, for example when the reply was
    // lost. The dialog therefore gets a way to the list of contracts, where the user can look
    // before submitting again.
    if (!reply.success) return showFailure(reply, () => pushPage('ContractSYSList', {}), tip, '合同可能已经生成');
    // With status 2, ContractDetail shows neither the generating view, which belongs to 1, nor the
    // read-only page, which belongs to 4.
    const params = { data: reply.data, contractStatus: 2, routerFrom };
    // Keep the form open below the contract, so that users who find a wrong value there can go back and correct it.
    if (reply.data.state === 1) goTo('ContractDetail', params);
    // The company also has to fill in its part, by scanning the QR code on the next page.
    if (reply.data.state === 2) goTo('DriverContractQrCode', params);
  }

  // The last visible row has no bottom border, and hidden fields may follow it. For the types 1,
  // 4, 3, 5 this gives index 2, although the list ends at 3. Without editable fields it is -1,
  // which matches no row.
  const lastEditableIndex = fields.findLastIndex(isEditable);
  const renderField = (field: ContractField, index: number) => {
    // Hidden fields are skipped here and not filtered out beforehand, because filtering would
    // shift the indexes that fillField and selectDate rely on.
    if (!isEditable(field)) return null;
    const { templateClauseKeyType: type, templateClauseName: label } = field;
    const value = field.templateClauseValue ?? '';
    if (type === 3) {
      return (
        <FormSelect
          key={index}
          label={label}
          labelWidth={styles.label}
          style={[styles.row, index === lastEditableIndex && styles.lastRow]}
          selected={{ value }}
          onPress={() => selectDate(index)}
        />
      );
    }
    // The decimal keyboard alone does not keep other characters out, since text can also be
    // pasted, so numbers go through clearNoNum as well.
    return (
      <FormInput
        key={index}
        label={label}
        labelWidth={styles.label}
        value={value}
        keyboardType={type === 2 ? 'decimal-pad' : undefined}
        onChange={(text) => fillField(index, type === 2 ? _.clearNoNum(text) : text)}
        iconVisible={value !== ''}
        renderRight={() => <ClearButton label={`清除${label}`} onClear={() => fillField(index, '')} />}
        style={[styles.row, index === lastEditableIndex && styles.lastRow]}
      />
    );
  };
  // With "handled", a tap on a clear button works at once while the keyboard is open, instead of
  // only closing the keyboard.
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text style={styles.title}>请完善以下内容</Text>
        <View style={styles.fields}>{fields.map(renderField)}</View>
      </ScrollView>
      <View style={styles.footer}>
        <WideButton text="确定提交" onClick={submit} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { padding: px2dp(24) },
  title: { marginVertical: px2dp(32), fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold' },
  fields: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), overflow: 'hidden', backgroundColor: Colors.fill1 },
  label: { width: px2dp(260), paddingVertical: px2dp(10) },
  row: { height: 'auto', minHeight: px2dp(104) },
  lastRow: { borderBottomWidth: 0 },
  footer: { padding: px2dp(24), paddingHorizontal: px2dp(40) },
});
