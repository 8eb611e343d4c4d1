/*
 * Loads the instalment options for an amount and lets the user choose one in a bottom sheet. A
 * change of amount starts a delayed request; its reply fills `options` and reports a default
 * through `onSelect`. The confirmed choice lives with the caller and comes back as `value`, while
 * `selectedOption` is a draft that exists for the sheet. The row doubles as a retry button after a
 * failure, which runs the same effect again through `attempt`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useLatest } from '@/app/host';
import { showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { parseFormatNum } from '@/app/utils';
import { BottomSheet, Spinner, Text, Touchable, WideButton } from '@/common';
import { Picture } from '@/images';

import type { InstalmentOption } from '../apiTypes';

type InstalmentPickerProps = {
  label: string;
  amount: string;
  /**
   * Receives the amount exactly as passed in the `amount` prop.
   */
  load: (amount: string) => Promise<ServerReply<InstalmentOption[]>>;
  value?: InstalmentOption;
  /** Called when the user has selected an option, and with the default one as soon as the options have loaded. */
  onSelect: (option?: InstalmentOption, isUserChoice?: boolean) => unknown;
  /** Called when the platform refuses this amount. */
  onAmountRefused: () => unknown;
};

/**
 * Each change of the amount restarts this delay, so typing "5000" digit by digit without a pause
 * sends one request, not four.
 */
const loadDelayMs = 1000;

/**
 * Lets the user select the number of instalments. The options depend on the amount, and load one second after the
 * amount has changed.
 */
export function InstalmentPicker({ label, amount, value, ...props }: InstalmentPickerProps) {
  // Either the loaded list or the reason why there is none. An empty list is a valid result and
  // differs from both words.
  const [options, setOptions] = useState<InstalmentOption[] | 'loading' | 'failed'>('loading');
  // Has no meaning as a number for the user; a new value just makes the effect run again for the
  // same amount.
  const [attempt, setAttempt] = useState(0);
  // The option marked in the sheet, which reaches the caller only on confirmation.
  const [selectedOption, setSelectedOption] = useState<InstalmentOption>();
  const [isOpen, setIsOpen] = useState(false);
  // Holds `load`, `onSelect` and `onAmountRefused`. Reading them through the ref keeps them out of
  // the effect's dependencies; otherwise inline functions from the caller would restart the
  // request at each render.
  const latestPropsRef = useLatest(props);

  useEffect(() => {
    // Options for the previous amount must not stay selectable, so they go before the delay
    // begins.
    setOptions('loading');
    // Without an amount no request is sent, and the row keeps its spinner and ignores taps.
    if (!amount) return;
    // Belongs to this run of the effect alone, so each request knows whether it is still the
    // current one.
    let isActive = true;
    async function load() {
      const reply = await latestPropsRef.current.load(amount);
      // A reply for an older amount, or one after unmounting, is dropped here. Without this check
      // a slow reply could overwrite the options of a newer amount.
      if (!isActive) return;
      if (!reply.success) {
        tip(reply.msg || '获取分期数据失败！');
        setOptions('failed');
        // If no reply arrived, the platform has not refused the amount, so `onAmountRefused` is not called.
        if (!reply.isLost) latestPropsRef.current.onAmountRefused();
        return;
      }
      // A successful reply without data is treated as an empty list.
      const loadedOptions = reply.data ?? [];
      setOptions(loadedOptions);
      // Preselects the last option: for periods 3, 6 and 12 in that order it is 12. An empty list
      // passes undefined, which tells the caller that there is no choice. `isUserChoice` is left
      // out to mark this as a default.
      latestPropsRef.current.onSelect(loadedOptions.at(-1));
    }
    const timer = setTimeout(() => void load(), loadDelayMs);
    return () => {
      // The timer can be cancelled only before the request starts; the flag covers a request that
      // is already on its way.
      isActive = false;
      clearTimeout(timer);
    };
  }, [amount, attempt, latestPropsRef]);

  function openOrRetry() {
    if (options === 'loading') return;
    // The retry goes through the effect, so it too waits for the delay before it sends.
    if (options === 'failed') return setAttempt(attempt + 1);
    if (!options.length) {
      return showMessageBox({ title: '无可用分期选项', text: '请联系客服处理！', okText: '确定', isClickBg: false });
    }
    // Starts from the confirmed option, so a draft left by an earlier cancel is forgotten.
    setSelectedOption(value);
    setIsOpen(true);
  }
  const close = () => setIsOpen(false);
  function confirm() {
    // Passes true to set the user's decision apart from the default. The draft may be undefined if
    // there was no value and nothing was tapped.
    props.onSelect(selectedOption, true);
    close();
  }

  return (
    <>
      <Touchable accessibilityRole="button" onPress={openOrRetry} style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        {options === 'failed' && <Text style={styles.retryText}>点击重试</Text>}
        {value ? <Text style={styles.value}>{`分${value.period ?? '--'}期`}</Text> : null}
        {options === 'loading' ? <Spinner size={px2dp(32)} /> : <Picture name="iconRightGray02" />}
      </Touchable>
      <BottomSheet visible={isOpen} onClose={close}>
        <View style={styles.header}>
          <Text accessibilityRole="header" style={styles.title}>
            选择分期期数
          </Text>
          <Touchable
            accessibilityRole="button"
            accessibilityLabel="关闭分期选择"
            hitSlop={12}
            onPress={close}
            style={styles.closeButton}
          >
            <Picture name="iconCloseBlack" size={14} />
          </Touchable>
        </View>
        <View style={styles.options}>
          {Array.isArray(options) &&
            options.map((option) => {
              // Compares ids, not objects, because a reload creates new objects for the same
              // options.
              const isSelected = option.factoringTypeId === selectedOption?.factoringTypeId;
              return (
                <Touchable
                  key={option.factoringTypeId}
                  accessibilityRole="radio"
                  aria-checked={isSelected}
                  onPress={() => setSelectedOption(option)}
                  style={[styles.option, isSelected && styles.selectedOption]}
                >
                  <Text style={[styles.period, isSelected && styles.blueText]}>{`分${option.period ?? '--'}期`}</Text>
                  <Text style={[styles.monthlyAmount, isSelected && styles.blueText]}>
                    {`每月还本金￥${parseFormatNum(option.periodPrincipalAmount)}`}
                  </Text>
                </Touchable>
              );
            })}
        </View>
        <View style={styles.buttons}>
          <WideButton text="取消" variant="outlined" onClick={close} style={styles.button} />
          <WideButton text="确定" onClick={confirm} style={styles.button} />
        </View>
      </BottomSheet>
    </>
  );
}

/**
 * Two options of 334, the gap of 20 and the padding of 30 on both sides add up to 748, so a sheet
 * at least that wide in design units fits two in a row.
 */
const styles = StyleSheet.create({
  row: { height: px2dp(96), flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  label: { flex: 1, fontSize: px2dp(30) },
  value: { fontSize: px2dp(30), fontWeight: 'bold' },
  retryText: { fontSize: px2dp(28), color: Colors.primary4 },
  header: { height: px2dp(104), justifyContent: 'center' },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6, textAlign: 'center' },
  closeButton: { position: 'absolute', right: px2dp(30) },
  buttons: { flexDirection: 'row', gap: px2dp(20), paddingHorizontal: px2dp(30) },
  button: { flex: 1, width: 'auto' },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    gap: px2dp(20),
    padding: px2dp(30),
  },
  option: {
    width: px2dp(334),
    alignItems: 'center',
    gap: px2dp(6),
    paddingVertical: px2dp(20),
    borderRadius: px2dp(12),
    borderWidth: 1,
    borderColor: Colors.fill3,
    backgroundColor: Colors.fill3,
  },
  selectedOption: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  period: { fontSize: px2dp(30), fontWeight: 'bold' },
  monthlyAmount: { fontSize: px2dp(24), color: Colors.text4 },
  blueText: { color: Colors.primary4 },
});
