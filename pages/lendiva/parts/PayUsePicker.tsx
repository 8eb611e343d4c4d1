import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useEffectOnce, useLatest } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { type DictionaryEntry, lendivaApi } from '@/business/loan';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type PayUsePickerProps = { value?: DictionaryEntry; onChoose: (use?: DictionaryEntry) => unknown };

/** Lets the user select the purpose of the loan. */
export function PayUsePicker({ value, onChoose }: PayUsePickerProps) {
  const [uses, setUses] = useState<DictionaryEntry[]>([]);
  const [isLost, setIsLost] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  const chooseFirst = useLatest((use?: DictionaryEntry) => {
    if (!value) onChoose(use);
  });

  async function load() {
    const reply = await lendivaApi.payUseEnum<DictionaryEntry[] | null>();
    setIsLost(!reply.success);
    if (!reply.success) return tip(reply.msg || '资金用途数据查询失败！');
    // The purpose "buying vegetables" is not meant for carriers.
    const offered = (reply.data ?? []).filter(({ code }) => code !== 'BUY_VEGETABLE');
    setUses(offered);
    chooseFirst.current(offered[0]);
  }
  useEffectOnce(() => void load());

  function toggle() {
    if (!uses.length) return void load();
    setIsOpen(!isOpen);
  }

  return (
    <>
      <Touchable accessibilityRole="button" aria-expanded={isOpen} onPress={toggle} style={styles.row}>
        <Text style={styles.label}>资金用途</Text>
        {isLost && <Text style={styles.retry}>点击重试</Text>}
        <Text style={styles.value}>{value?.name}</Text>
        <Picture name={isOpen ? 'iconTop' : 'iconRightGray02'} />
      </Touchable>
      {isOpen && (
        <View style={styles.uses}>
          {uses.map((use) => {
            const isChosen = use.code === value?.code;
            return (
              <Touchable
                key={use.code}
                accessibilityRole="radio"
                aria-checked={isChosen}
                onPress={() => onChoose(use)}
                style={[styles.use, isChosen && styles.chosen]}
              >
                <Text numberOfLines={1} style={[styles.name, isChosen && styles.blue]}>
                  {use.name}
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
  retry: { fontSize: px2dp(28), color: Colors.primary4 },
  uses: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), paddingBottom: px2dp(24) },
  use: {
    width: px2dp(202),
    alignItems: 'center',
    padding: px2dp(14),
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill3,
  },
  chosen: { backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(26) },
  blue: { color: Colors.primary4 },
});
