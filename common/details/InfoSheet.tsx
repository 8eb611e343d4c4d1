import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { LongButton } from '../buttons/LongButton';
import { BottomSheet } from '../layers/BottomSheet';

import { type LabelRow, LabelRows } from './LabelRows';

type InfoSheetProps = {
  visible: boolean;
  onClose: () => void;
  title: string;
  rows?: readonly (LabelRow | false | null | undefined)[];
  children?: ReactNode;
  buttonText?: string;
};

/** Tells more about something, until the user has seen it. */
export const InfoSheet = ({ visible, onClose, title, rows = [], children, buttonText = '知道了' }: InfoSheetProps) => (
  <BottomSheet visible={visible} onClose={onClose} title={title} cancel="">
    <ScrollView contentContainerStyle={styles.content} style={styles.scroll}>
      <LabelRows rows={rows} />
      {children}
    </ScrollView>
    <LongButton text={buttonText} onClick={onClose} boxStyle={styles.button} btnStyle={styles.round} />
  </BottomSheet>
);

const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  content: { paddingHorizontal: 16, paddingBottom: 8 },
  button: { alignSelf: 'center', marginVertical: 8 },
  round: { borderRadius: 23 },
});
