/*
 * Lets the user pick one type from a list and holds the choice locally until it is confirmed.
 * Pressing a row only moves the highlight. The confirm button closes the sheet and then passes the
 * choice to the parent, while closing it in another way calls just `onClose`, so the parent's
 * value stays as it was.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp, screenHeight } from '@/app/theme';
import { BottomSheet, Text, Touchable } from '@/common';

import type { ExceptionType } from '../apiTypes';

type ExceptionTypeSheetProps = {
  types: readonly ExceptionType[];
  initialType?: ExceptionType;
  onSelect: (type?: ExceptionType) => unknown;
  onClose: () => void;
};

/** A sheet to select the type of an exception. It is open for as long as it is mounted. */
export function ExceptionTypeSheet({ types, initialType, onSelect, onClose }: ExceptionTypeSheetProps) {
  // `initialType` is read on the first render only. Mounting the sheet anew for each opening is
  // what discards an unconfirmed choice.
  const [selectedType, setSelectedType] = useState(initialType);
  function confirm() {
    onClose();
    // This is undefined if nothing was pressed and there was no initial type, so `onSelect` has to
    // handle that.
    onSelect(selectedType);
  }
  return (
    <BottomSheet visible onClose={onClose} title="异常类型" confirmButton={{ onClick: confirm }}>
      <ScrollView style={styles.list}>
        {types.map((type) => {
          // Types are compared by id, so the row is also found if `initialType` is a different
          // object from the one in `types`.
          const isSelected = type.id === selectedType?.id;
          return (
            <Touchable
              key={type.id}
              accessibilityRole="radio"
              aria-checked={isSelected}
              onPress={() => setSelectedType(type)}
              style={styles.row}
            >
              <View style={[styles.bar, isSelected && styles.selectedBar]} />
              <Text style={[styles.text, isSelected && styles.selectedText]}>{type.abnormalType}</Text>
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
  selectedBar: { backgroundColor: Colors.primary4 },
  text: { flex: 1, fontSize: px2dp(30), color: Colors.text5 },
  selectedText: { color: Colors.primary4 },
});
