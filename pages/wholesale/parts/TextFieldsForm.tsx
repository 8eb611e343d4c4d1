import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack, sendDeviceEvent, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

import { ContractFormRow, type ContractFormRowProps } from './ContractFormRow';

type TextFieldsFormProps<Name extends string> = {
  fields: readonly (Omit<ContractFormRowProps, 'value' | 'onChange'> & { name: Name })[];
  initialValues: Record<Name, string>;
  /** The number of this form (1 to 4) in the company's application for a contract. */
  type: number;
  /** Returns the reason why the form cannot be submitted. */
  validate?: (values: Record<Name, string>) => string | undefined;
};

/** A form for one part of the application for a contract, with one text field per line. */
export function TextFieldsForm<Name extends string>({
  fields,
  initialValues,
  type,
  validate,
}: TextFieldsFormProps<Name>) {
  const [values, setValues] = useState(
    () => Object.fromEntries(fields.map(({ name }) => [name, initialValues[name] ?? ''])) as Record<Name, string>,
  );
  function setField(name: Name, text: string) {
    const params = { ...values, [name]: text };
    setValues(params);
    sendDeviceEvent('contractDraftChanged', { type, params });
  }
  function submit() {
    const errorMessage = validate?.(values);
    if (errorMessage) return tip(errorMessage);
    sendDeviceEvent('getContractSubmitInfo', { type, params: values });
    goBack();
  }
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {fields.map(({ name, ...field }) => (
          <ContractFormRow key={name} {...field} value={values[name]} onChange={(text) => setField(name, text)} />
        ))}
      </ScrollView>
      <BottomSubmitBar title="提交信息" onSubmit={submit} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
