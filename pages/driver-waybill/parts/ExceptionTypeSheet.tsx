import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp, screenHeight } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';

import type { ExceptionType } from '../exceptions';

type ExceptionTypeSheetProps = {
  types: readonly ExceptionType[];
  chosen?: ExceptionType;
  onChoose: (type?: ExceptionType) => unknown;
  onClose: () => void;
};

/** A sheet to select the type of an exception. It is open for as long as it is mounted. */
export function ExceptionTypeSheet({ types, chosen, onChoose, onClose }: ExceptionTypeSheetProps) {
  const [marked, setMarked] = useState(chosen);
  function confirm() {
    onClose();
    onChoose(marked);
  }
  return (
    <BottomSheet visible onClose={onClose} title="异常类型" confirmButton={{ onClick: confirm }}>
      <ScrollView style={styles.list}>
        {types.map((type) => {
          const isMarked = type.id === marked?.id;
          return (
            <Touchable
              key={type.id}
              accessibilityRole="radio"
              aria-checked={isMarked}
              onPress={() => setMarked(type)}
              style={styles.row}
            >
              <View style={[styles.bar, isMarked && styles.markedBar]} />
              <Text style={[styles.text, isMarked && styles.marked]}>{type.abnormalType}</Text>
            </Touchable>
          );
        })}
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  list: { maxHeight: screenHeight / 2 - px2dp(100) },
  row: { minHeight: px2dp(96), flexDirection: 'row', alignItems: 'center', gap: px2dp(24) },
  bar: { width: px2dp(6), height: px2dp(40), borderRadius: px2dp(3) },
  markedBar: { backgroundColor: Colors.primary4 },
  text: { flex: 1, fontSize: px2dp(30), color: Colors.text5 },
  marked: { color: Colors.primary4 },
});
