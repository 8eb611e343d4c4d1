/*
 * Turns a dialog into a promise that callers can await. The hook keeps the options in state and
 * the pending resolver in a ref, and the component draws those options and reports the tapped
 * button through `onResult`. An answer is `true` or `false`, while `undefined` means that the
 * dialog was closed or replaced before the user answered.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLayerBackKey } from '@/app/host';
import { px2dp } from '@/app/theme';
import { EdgeToEdge, Text, Touchable } from '@/common';

import { type ThemeName, themeOf } from '../themes';

export type DialogOptions = {
  title?: string;
  message?: string;
  confirmButtonText?: string;
  cancelButtonText?: string;
  /**
   * With `false` here, the cancel button is the only one left, so the user can only answer
   * `false`.
   */
  showConfirmButton?: boolean;
  showCancelButton?: boolean;
};

/**
 * Manages the only dialog of the package: the options of the open dialog, and the promise that resolves when the user
 * answers.
 */
export function useCashierDialog() {
  const [dialogOptions, setDialogOptions] = useState<DialogOptions>();
  const resolveRef = useRef<(result?: boolean) => void>(undefined);

  // The resolver is taken out of the ref before it is called, so each promise is settled once and
  // a second call finds nothing to resolve.
  function closeWithResult(result?: boolean) {
    const resolve = resolveRef.current;
    resolveRef.current = undefined;
    setDialogOptions(undefined);
    resolve?.(result);
  }
  function open(newOptions: DialogOptions) {
    // Must come before the new resolver is stored, or it would settle the new promise at once. A
    // caller still waiting for the previous dialog gets `undefined`.
    closeWithResult();
    setDialogOptions(newOptions);
    return new Promise<boolean | undefined>((resolve) => (resolveRef.current = resolve));
  }
  // The wrapper passes no argument, so code that closes the dialog can't pass for an answer from
  // the user.
  return { dialogOptions, closeWithResult, dialog: { open, close: () => closeWithResult() } };
}

type CashierDialogProps = { options?: DialogOptions; theme: ThemeName; onResult: (result: boolean) => void };

/**
 * Shown on top of the views, not in a separate window: on iOS, a window would not open on top of a sheet that is still
 * closing.
 */
export function CashierDialog({ options, theme, onResult }: CashierDialogProps) {
  const { title, message, confirmButtonText = '确认', cancelButtonText = '取消' } = options ?? {};
  // Both buttons are shown unless they are turned off, so a dialog with only a message can be
  // confirmed or cancelled.
  const { showConfirmButton = true, showCancelButton = true } = options ?? {};
  // Hooks must run on every render, so this stays above the early return. The back key counts as
  // cancelling; without a cancel button it gives no answer and the promise stays pending.
  useLayerBackKey(Boolean(options), () => showCancelButton && onResult(false));
  if (!options) return null;

  const colors = themeOf(theme);
  const renderButton = (text: string, color: string, result: boolean) => (
    <Touchable accessibilityRole="button" onPress={() => onResult(result)} style={styles.button}>
      <Text style={[styles.label, { color }]}>{text}</Text>
    </Touchable>
  );
  return (
    <EdgeToEdge accessibilityViewIsModal style={styles.backdrop}>
      <View role="alertdialog" style={styles.box}>
        {title ? <Text style={styles.title}>{title}</Text> : null}
        <Text numberOfLines={3} style={styles.message}>
          {message}
        </Text>
        <View style={styles.buttons}>
          {showCancelButton ? renderButton(cancelButtonText, colors.cancel, false) : null}
          {showCancelButton && showConfirmButton ? <View style={styles.divider} /> : null}
          {showConfirmButton ? renderButton(confirmButtonText, colors.confirm, true) : null}
        </View>
      </View>
    </EdgeToEdge>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    zIndex: 1000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  box: { width: px2dp(580), borderRadius: px2dp(24), paddingTop: px2dp(48), backgroundColor: '#FFF' },
  title: { paddingHorizontal: px2dp(40), fontSize: px2dp(34), fontWeight: 'bold', color: '#111', textAlign: 'center' },
  message: {
    marginTop: px2dp(20),
    marginBottom: px2dp(44),
    paddingHorizontal: px2dp(40),
    fontSize: px2dp(30),
    lineHeight: px2dp(44),
    color: '#444',
    textAlign: 'center',
  },
  buttons: { flexDirection: 'row', height: px2dp(96), borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#DDD' },
  divider: { width: StyleSheet.hairlineWidth, backgroundColor: '#DDD' },
  button: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: px2dp(32), fontWeight: '500' },
});
