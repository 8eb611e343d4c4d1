import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { BridgeManager } from '@/app/host';
import { Colors } from '@/app/theme';
import { TextInput } from '@/common';

/** A text field at the bottom of the page, which has to stay above the keyboard. */
export function IQKeyboardManager() {
  useEffect(() => {
    BridgeManager.iOSIQKeyaboard(true);
    return () => BridgeManager.iOSIQKeyaboard(false);
  }, []);
  return (
    <View style={styles.page}>
      <TextInput placeholder="测试IQKeyboardManager" style={styles.field} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', paddingBottom: 10, backgroundColor: Colors.fill4 },
  field: { height: 40, paddingHorizontal: 8, borderWidth: 1, borderColor: 'gray' },
});
