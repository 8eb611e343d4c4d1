/*
 * Renders a page of text rows and keeps what is typed in local state until the submit button
 * passes all texts to `onSubmit`. The page closes only if that returns true; otherwise it stays
 * open with the texts intact.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { BottomSubmitBar } from '@/common';

import { ContractFormRow, type ContractFormRowProps } from './ContractFormRow';

type TextsFormProps<Name extends string> = {
  fields: readonly (Omit<ContractFormRowProps, 'value' | 'change'> & { name: Name })[];
  start: Record<Name, string>;
  /** Gives true when the texts were taken. */
  onSubmit: (texts: Record<Name, string>) => boolean;
};

/** One part of the contract application, a text below the other. */
export function TextsForm<Name extends string>({ fields, start, onSubmit }: TextsFormProps<Name>) {
  // The initializer runs once, so later changes to `start` don't overwrite what the user has
  // typed. Only names listed in `fields` are copied, and a missing value becomes '', which keeps
  // each row controlled.
  const [texts, setTexts] = useState(
    () => Object.fromEntries(fields.map(({ name }) => [name, start[name] ?? ''])) as Record<Name, string>,
  );
  return (
    <View style={styles.page}>
      <ScrollView keyboardShouldPersistTaps="handled">
        {fields.map(({ name, ...field }) => (
          <ContractFormRow
            key={name}
            {...field}
            value={texts[name]}
            change={(text) => setTexts((all) => ({ ...all, [name]: text }))}
          />
        ))}
      </ScrollView>
      <BottomSubmitBar title="提交信息" onSubmit={() => onSubmit(texts) && goBack()} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 } });
