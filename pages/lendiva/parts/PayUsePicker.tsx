/*
 * Fetches the possible purposes of a loan when it mounts and shows them as a list that folds out
 * under a row. The parent owns the selected purpose; the fetched list, the failure flag and the
 * open state live here. After a successful load the first purpose is selected if the parent has
 * none yet. The same row serves as the retry button while there is no list.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce, useLatest } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type DictionaryEntry, lendivaApi } from '@/business/loan';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * `onSelect` receives undefined when a load succeeds but offers no purposes and none was selected.
 */
type PayUsePickerProps = { value?: DictionaryEntry; onSelect: (payUse?: DictionaryEntry) => unknown };

/** Lets the user select the purpose of the loan. */
export function PayUsePicker({ value, onSelect }: PayUsePickerProps) {
  // Empty before the first reply, after a failed first load, and when nothing is offered.
  const [payUses, setPayUses] = useState<DictionaryEntry[]>([]);
  const [hasFailed, setHasFailed] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  // The reply arrives some time after `load` started, and `value` may have changed by then. Going
  // through the ref uses the props of the latest render instead of those `load` was created with.
  const selectByDefaultRef = useLatest((payUse?: DictionaryEntry) => {
    // A purpose that is already selected is kept, even if it is not among the offered ones.
    if (!value) onSelect(payUse);
  });

  async function load() {
    const reply = await lendivaApi.payUseEnum();
    // Set on success too, so that a successful retry removes the retry hint.
    setHasFailed(!reply.success);
    if (!reply.success) return tip(reply.msg || '资金用途数据查询失败！');
    // The purpose "buying vegetables" is not meant for carriers.
    const offeredUses = (reply.data ?? []).filter(({ code }) => code !== 'BUY_VEGETABLE');
    // The default below comes from this filtered list, so the excluded purpose cannot be selected
    // automatically.
    setPayUses(offeredUses);
    selectByDefaultRef.current(offeredUses[0]);
  }
  // `void` drops the promise, because an effect may only return a cleanup function.
  useEffectOnce(() => void load());

  function toggleOrRetry() {
    // Opening an empty list would show nothing, so the press loads again instead.
    if (!payUses.length) return void load();
    setIsOpen(!isOpen);
  }

  return (
    <>
      <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={toggleOrRetry} style={styles.row}>
        <Text style={styles.label}>资金用途</Text>
        {hasFailed && <Text style={styles.retryText}>点击重试</Text>}
        <Text style={styles.value}>{value?.name}</Text>
        <Picture name={isOpen ? 'iconTop' : 'iconRightGray02'} />
      </Touchable>
      {isOpen && (
        <View style={styles.payUses}>
          {payUses.map((payUse) => {
            // Compared by code, as the parent may hold a different object for the same purpose.
            // Selecting one does not close the list.
            const isSelected = payUse.code === value?.code;
            return (
              <Touchable
                key={payUse.code}
                accessibilityRole="radio"
                aria-checked={isSelected}
                onPress={() => onSelect(payUse)}
                style={[styles.payUse, isSelected && styles.selectedPayUse]}
              >
                <Text numberOfLines={1} style={[styles.name, isSelected && styles.selectedText]}>
                  {payUse.name}
                </Text>
              </Touchable>
            );
          })}
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  row: { height: px2dp(96), flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  label: { flex: 1, fontSize: px2dp(30) },
  value: { fontSize: px2dp(30), fontWeight: 'bold' },
  retryText: { fontSize: px2dp(28), color: Colors.primary4 },
  payUses: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), paddingBottom: px2dp(24) },
  payUse: {
    width: px2dp(202),
    alignItems: 'center',
    padding: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill3,
  },
  selectedPayUse: { backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(26) },
  selectedText: { color: Colors.primary4 },
});
