import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { guardTapsAfterLayerChange, keepAwake, useBackKeyWhile } from '@/app/host';
import { endProgress, tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

import { Text } from '../base/Text';
import { Submit } from '../buttons/Submit';
import { Spinner } from '../loading/Loading';
import { DialogCard } from '../overlays/DialogCard';
import { TipIcon } from '../overlays/Tip';
import { TopLayer } from '../overlays/TopLayer';

import { closeLockDialog, confirmLeaving, useLockState } from './lockState';

export type ProgressMessage = { layerNumber: number; text?: string; icon?: unknown };

function useHasElapsed(delayMs: number) {
  const [hasElapsed, setHasElapsed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setHasElapsed, delayMs, true);
    return () => clearTimeout(timer);
  }, [delayMs]);
  return hasElapsed;
}

const dialogTexts = {
  leave: {
    title: '仍在处理',
    text: '网络较慢，还没有收到结果，可能稍后才办理成功。离开后请过一两分钟查看记录，确认没有成功再重新提交。',
    buttonText: '离开',
  },
  upload: {
    title: '仍在处理',
    text: '网络较慢，还没有收到结果。取消后留在本页，已填写的内容不会丢失。',
    buttonText: '取消等待',
  },
};

function ConfirmDialog() {
  const { activeLock, dialog = 'leave' } = useLockState();
  const { title, text, buttonText } = dialogTexts[dialog];
  function handleConfirm() {
    closeLockDialog();
    if (dialog === 'leave' && activeLock) return activeLock.leave();
    // The upload may have finished while this dialog was open. The app may now be submitting the form, which can't be
    // cancelled, so ask whether to leave the page.
    if (activeLock?.tasks.length && !activeLock.tasks.some(({ cancellableSteps }) => cancellableSteps.size)) {
      // A second tap on the old button must not hit the new one.
      guardTapsAfterLayerChange();
      return confirmLeaving();
    }
    activeLock?.tasks.forEach(({ cancellableSteps, controller }) => cancellableSteps.size && controller.abort());
    endProgress();
  }
  return (
    <DialogCard
      isMessage
      title={title}
      buttons={[
        { text: buttonText, onClick: handleConfirm },
        { text: '继续等待', onClick: closeLockDialog, primary: true },
      ]}
    >
      <Text style={styles.darkText}>{text}</Text>
    </DialogCard>
  );
}

/** Milliseconds after which the user may leave a page that is still waiting. */
const leaveDelayMs = 10_000;
/** Milliseconds after which the phone may lock its screen again. Uploading a video never takes longer. */
const maxAwakeMs = 1_800_000;
const pleaseWaitText = '正在处理，请稍候';

export type LockProps = {
  progress: ProgressMessage | null;
  /**
   * Hides the toast with this text if it is still shown. Must be stable across renders, because an effect depends on
   * it.
   */
  hideToast: (text: string) => void;
};

/**
 * The layer that covers a locked page. It is a separate module, so that its code doesn't have to run when the app
 * starts.
 */
export function LockLayer({ progress, hideToast, isSystemPageOpen }: LockProps & { isSystemPageOpen: boolean }) {
  const isSlow = useHasElapsed(500);
  const canLeave = useHasElapsed(leaveDelayMs);
  const { dialog } = useLockState();
  const text = progress && (progress.text ?? '正在支付中...');

  function handleBlockedInput() {
    if (canLeave) confirmLeaving();
    else if (!text) tip(pleaseWaitText);
  }
  useBackKeyWhile(true, handleBlockedInput);
  // When the lock disappears, ignore taps for a moment, because the user may have meant to tap the lock.
  const isVisible = Boolean(text) || isSlow;
  useEffect(() => (isVisible ? guardTapsAfterLayerChange : undefined), [isVisible]);
  useEffect(() => closeLockDialog, []);
  // Keep the phone awake, because users don't touch it while they wait for a video to be sent. There is a limit,
  // because they may have put the phone away.
  const shouldStayAwake = !useHasElapsed(maxAwakeMs) && isVisible;
  useEffect(() => (shouldStayAwake ? keepAwake() : undefined), [shouldStayAwake]);
  // Hide the toast that asks the user to wait, because it would be misleading on top of a result that has arrived.
  useEffect(() => () => hideToast(pleaseWaitText), [hideToast]);

  let notice: ReactNode = null;
  if (dialog) notice = <ConfirmDialog />;
  else if (text || isSlow) {
    notice = (
      <View accessibilityRole="alert" style={[styles.box, text ? styles.textBox : styles.plainBox]}>
        {text ? <TipIcon icon={progress.icon ?? 'loading'} /> : <Spinner size={32} />}
        {text ? (
          <Text numberOfLines={3} style={styles.text}>
            {text}
          </Text>
        ) : null}
        {canLeave && (
          <Submit
            text="离开"
            onClick={confirmLeaving}
            boxStyle={styles.leaveButton}
            btnTextStyle={text ? styles.text : styles.darkText}
          />
        )}
      </View>
    );
  }
  const layer = (
    <View
      accessibilityRole="progressbar"
      accessibilityLabel="正在处理"
      onStartShouldSetResponder={() => true}
      onResponderGrant={dialog ? undefined : handleBlockedInput}
      style={[styles.layer, (text || dialog) && styles.dimmed]}
    >
      {notice}
    </View>
  );
  return isSystemPageOpen ? layer : <TopLayer>{layer}</TopLayer>;
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  dimmed: { backgroundColor: 'rgba(0,0,0,0.2)' },
  box: { maxWidth: '76%', padding: 20, borderRadius: 12, alignItems: 'center', justifyContent: 'center', gap: 12 },
  plainBox: { backgroundColor: Colors.fill1, boxShadow: '0 2px 12px rgba(0,0,0,0.15)' },
  textBox: { minWidth: 128, minHeight: 112, borderRadius: 8, backgroundColor: 'rgba(20,24,33,0.82)' },
  text: { color: '#fff', fontSize: 14, lineHeight: 21, textAlign: 'center' },
  leaveButton: {
    width: 88,
    height: 36,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: Colors.text3,
    backgroundColor: 'transparent',
  },
  darkText: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
});
