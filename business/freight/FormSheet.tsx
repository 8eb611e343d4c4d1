import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { tip } from '@/app/navigation';
import { BottomSheet } from '@/common';
import { SheetHead } from '@/common/layers/SheetHead';

type FormSheetProps<Fields> = {
  visible: boolean;
  changeVisible: () => void;
  title: string;
  /** What the sheet starts with each time it opens. */
  first: Fields;
  getData: (fields: Fields) => unknown;
  /** What the fields still lack; they are not handed over before. */
  missing?: (fields: Fields) => string;
  children: (fields: Fields, change: (fields: Partial<Fields>) => void) => ReactNode;
};

/** A few fields of a form that are edited together; only "确定" hands them over. */
export function FormSheet<Fields>(props: FormSheetProps<Fields>) {
  const { visible, changeVisible, title, first, getData, missing, children } = props;
  // What is in the sheet goes while another page covers it; what was typed has to be there afterwards.
  const [{ fields, isOpen }, setForm] = useState({ fields: first, isOpen: visible });
  if (isOpen !== visible) setForm({ fields: visible ? first : fields, isOpen: visible });

  function confirm() {
    const problem = missing?.(fields);
    return problem ? tip(problem) : getData(fields);
  }
  const change = (news: Partial<Fields>) => setForm((now) => ({ ...now, fields: { ...now.fields, ...news } }));
  return (
    <BottomSheet visible={visible} onClose={changeVisible} height="68%">
      <SheetHead title={title} onClose={changeVisible} confirm={{ onClick: confirm }} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children(fields, change)}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ content: { paddingBottom: 32 } });
