import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { tip } from '@/app/navigation';
import { BottomSheet } from '@/common';
import { SheetHeader } from '@/common/layers/SheetHeader';

type FormSheetProps<Fields> = {
  visible: boolean;
  changeVisible: () => void;
  title: string;
  /** The initial field values, applied each time the sheet opens. */
  initialValues: Fields;
  getData: (fields: Fields) => unknown;
  /**
   * Returns a message if something is still missing, otherwise an empty string. The fields are passed on only if
   * nothing is missing.
   */
  validate?: (fields: Fields) => string;
  children: (fields: Fields, change: (fields: Partial<Fields>) => void) => ReactNode;
};

/** A sheet to edit a few fields of a form together. Only a tap on "确定" passes them to the form. */
export function FormSheet<Fields>(props: FormSheetProps<Fields>) {
  const { visible, changeVisible, title, initialValues, getData, validate, children } = props;
  // The sheet's content is unmounted while another page covers it, so what the user has typed is kept here.
  const [{ fields, isOpen }, setForm] = useState({ fields: initialValues, isOpen: visible });
  if (isOpen !== visible) setForm({ fields: visible ? initialValues : fields, isOpen: visible });

  function confirm() {
    const errorMessage = validate?.(fields);
    return errorMessage ? tip(errorMessage) : getData(fields);
  }
  const change = (changes: Partial<Fields>) =>
    setForm((previous) => ({ ...previous, fields: { ...previous.fields, ...changes } }));
  return (
    <BottomSheet visible={visible} onClose={changeVisible} height="68%">
      <SheetHeader title={title} onClose={changeVisible} confirmButton={{ onClick: confirm }} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children(fields, change)}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 32 } });
