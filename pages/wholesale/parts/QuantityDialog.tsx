/*
 * Shows a dialog with one numeric input and hands the text to `onSubmit` once it is a number above
 * zero. Cancelling or closing keeps the typed text, while going back through `onBack` clears it.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { FormDialog } from '@/business/oil';
import { _, BoxInput, Text } from '@/common';

import { isQuantity } from '../purchase';

type QuantityDialogProps = { visible: boolean; onClose: () => void; onSubmit: (tons: string) => unknown };

/** Asks for the quantity in tons. The typed text is still there when the dialog opens again. */
export function QuantityDialog({ visible, onClose, onSubmit }: QuantityDialogProps) {
  const [tons, setTons] = useState('');
  // Set by a failed submit, and reset by typing or closing, so an old error is gone when the
  // dialog reopens.
  const [isQuantityMissing, setIsQuantityMissing] = useState(false);

  function close() {
    setIsQuantityMissing(false);
    onClose();
  }
  function submit() {
    // Text such as '' or '0.' converts to 0 and is refused, which leaves the dialog open.
    if (!isQuantity(tons)) return setIsQuantityMissing(true);
    close();
    return onSubmit(tons);
  }
  // Must stay below the hooks, which React has to call in the same order on each render.
  if (!visible) return null;
  return (
    <FormDialog
      title="购买数量："
      onClose={close}
      onBack={() => {
        setTons('');
        close();
      }}
      buttons={[
        { text: '取消', onClick: close },
        { text: '提交', primary: true, onClick: submit },
      ]}
    >
      <BoxInput
        autoFocus
        accessibilityLabel="购买数量"
        keyboardType="decimal-pad"
        maxLength={10}
        placeholder="请输入购买数量"
        unit="吨"
        value={tons}
        onChangeText={(text) => {
          setTons(_.clearNoNum(text));
          setIsQuantityMissing(false);
        }}
      />
      <Text style={styles.error}>{isQuantityMissing ? '请输入购买数量' : ' '}</Text>
    </FormDialog>
  );
}

const styles = StyleSheet.create({
  error: { marginTop: px2dp(8), fontSize: px2dp(24), color: Colors.danger4, textAlign: 'right' },
});
