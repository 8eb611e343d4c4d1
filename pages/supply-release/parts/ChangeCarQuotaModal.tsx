/*
 * Asks for a new total number of vehicles and previews its effect before it is submitted. Typed
 * text is reduced to digits, and the rows for the total and the remaining vehicles show old and
 * new values together while the number differs from the present total. Confirming runs
 * `validateCarCount` on the text and the present counts: a message is shown in the dialog, while
 * an empty one lets the text through to `submit`. The dialog is mounted only while `visible` is
 * true, so its input and error start empty on each opening.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { AppModal, BoxInput, DialogCard, Text } from '@/common';
import { Picture } from '@/images';

import { type CarCounts, validateCarCount } from '../carCount';

type ChangeCarQuotaModalProps = CarCounts & {
  visible: boolean;
  /**
   * Called by the backdrop, the cancel button and the modal's own close request. It isn't called
   * after `submit`, so hiding the dialog is then left to the parent.
   */
  changeVisible: () => void;
  /**
   * Gets the typed digits as text, not as a number.
   */
  submit: (carQuota: string) => unknown;
};

/**
 * An undefined `newValue` means no change. A `newValue` of 0 still counts as a change and is
 * shown. `isIncrease` has an effect only together with a new value.
 */
type CountRowProps = { label: string; value: number; newValue?: number; isIncrease?: boolean };

/** A number of vehicles and, if the user is changing it, its new value. */
const CountRow = ({ label, value, newValue, isIncrease }: CountRowProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={[styles.value, newValue !== undefined && styles.previousValue]}>{`${value}车`}</Text>
    {newValue === undefined ? null : (
      <>
        <Picture
          name={isIncrease ? 'iconTop' : 'iconBottom'}
          accessibilityLabel={isIncrease ? '增加' : '减少'}
          color={isIncrease ? Colors.success4 : Colors.danger4}
          size={px2dp(24)}
        />
        <Text style={[styles.value, { color: isIncrease ? Colors.success4 : Colors.danger4 }]}>{`${newValue}车`}</Text>
      </>
    )}
  </View>
);

function Dialog({ changeVisible: close, submit, ...counts }: Omit<ChangeCarQuotaModalProps, 'visible'>) {
  const { carQuota, carQuotaSign, carQuotaSurplus } = counts;
  const [input, setInput] = useState('');
  const [errorMessage, setErrorMessage] = useState('');
  // Compares numbers, so with a total of 10 the input '010' is no change. The check for an empty
  // input is needed because `Number('')` is 0 and would otherwise preview a drop to 0.
  const isChanged = input !== '' && Number(input) !== Number(carQuota);
  // Serves both changing rows, since the number already signed up stays fixed while the total
  // moves. With a total of 10, 4 signed up and 6 left, typing 12 shows 10 to 12 and 6 to 8, both
  // upwards; typing 9 shows 9 and 5, both downwards.
  const isIncrease = Number(input) > Number(carQuota);

  function confirm() {
    const message = validateCarCount(input, counts);
    // Stored even when it is empty, so that a valid second attempt clears the earlier message.
    setErrorMessage(message);
    return message ? undefined : submit(input);
  }
  return (
    <AppModal onRequestClose={close}>
      <Pressable accessibilityLabel="关闭" onPress={close} style={styles.backdrop} />
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" style={styles.container}>
        <DialogCard
          title="总需车辆数修改为："
          buttons={[
            { text: '取消', onClick: close },
            { text: '确定', onClick: confirm, primary: true },
          ]}
        >
          <BoxInput
            autoFocus
            value={input}
            onChangeText={(text) => setInput(text.replace(/\D/g, ''))}
            keyboardType="number-pad"
            placeholder="请输入大于或等于已报名车辆数"
            unit="车"
            style={styles.field}
            inputStyle={styles.input}
          />
          <CountRow
            label="总需车辆数"
            value={carQuota}
            newValue={isChanged ? Number(input) : undefined}
            isIncrease={isIncrease}
          />
          <CountRow
            label="剩余报名车辆数"
            value={carQuotaSurplus}
            newValue={isChanged ? Number(input) - carQuotaSign : undefined}
            isIncrease={isIncrease}
          />
          <CountRow label="已报名车辆数" value={carQuotaSign} />
          {errorMessage ? <Text style={styles.error}>{errorMessage}</Text> : null}
        </DialogCard>
      </KeyboardAvoidingView>
    </AppModal>
  );
}

/** A dialog for changing how many vehicles a published source needs. */
export const ChangeCarQuotaModal = ({ visible, ...dialogProps }: ChangeCarQuotaModalProps) =>
  visible ? <Dialog {...dialogProps} /> : null;

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.45)' },
  container: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  field: { marginBottom: px2dp(16) },
  // Small enough for the long placeholder.
  input: { fontSize: px2dp(28) },
  row: { minHeight: px2dp(60), flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  label: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  previousValue: { color: Colors.text3, textDecorationLine: 'line-through' },
  error: { marginTop: px2dp(12), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
});
