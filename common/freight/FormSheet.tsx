import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { tip } from '@/app/navigation';

import { BottomSheet } from '../layers/BottomSheet';
import { SheetHead } from '../layers/SheetHead';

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

function Form<Fields>({ changeVisible, title, first, getData, missing, children }: FormSheetProps<Fields>) {
  const [fields, setFields] = useState(first);
  function confirm() {
    const problem = missing?.(fields);
    return problem ? tip(problem) : getData(fields);
  }
  return (
    <>
      <SheetHead title={title} onClose={changeVisible} confirm={{ onClick: confirm }} />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children(fields, (change) => setFields((now) => ({ ...now, ...change })))}
      </ScrollView>
    </>
  );
}

/** A few fields of a form that are edited together; only "确定" hands them over. */
export const FormSheet = <Fields,>(props: FormSheetProps<Fields>) => (
  <BottomSheet visible={props.visible} onClose={props.changeVisible} height="68%">
    <Form {...props} />
  </BottomSheet>
);

const styles = StyleSheet.create({ content: { paddingBottom: 32 } });
