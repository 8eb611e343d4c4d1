/*
 * Puts a bar with a month button and a type filter above the caller's list. The two filters work
 * differently: a picked month goes to `onMonthChange` at once, while tapped types collect in
 * `selectedCodes` until a button in the panel calls `apply`, which closes the panel and calls
 * `search`. The month shown belongs to the caller; the selected types and the open state live
 * here. The list stays mounted under the open panel.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { DataModule, useBackKeyWhile } from '@/app/host';
import { Colors, px2dp } from '@/app/theme';
import { getCurrentMonth } from '@/business/oil';
import { Button, RetryButton, Text, Touchable } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';
import { Picture } from '@/images';

import type { TransactionType } from '../apiTypes';

type TransactionFilterProps = {
  /** "YYYY-MM" */
  monthTime: string;
  onMonthChange: (month: string) => unknown;
  /**
   * While this is empty, the filter button is hidden, and the retry button takes its place if
   * `onRetry` is set.
   */
  types: readonly TransactionType[];
  /** Reloads the types. Set only if they failed to load. */
  onRetry?: () => unknown;
  /** Called with the selected codes; an empty list means all types. */
  search: (codes: TransactionType['code'][]) => unknown;
  /** The list of transactions, which the open filter panel covers. */
  children: ReactNode;
};

/**
 * The picker's format gives the same "YYYY-MM" form as `monthTime`, so the result can be passed on
 * unchanged.
 */
async function selectMonth() {
  return DataModule.selectDate({ format: 'yyyy-MM', title: '时间选择', defaultTime: getCurrentMonth() });
}

/**
 * Filters an account's transactions by month and type. The selected types apply after a tap on "确定". If the panel
 * closes in another way, it keeps the selection for the next time it opens.
 */
export function TransactionFilter({ monthTime, onMonthChange, types, search, ...props }: TransactionFilterProps) {
  const [isOpen, setIsOpen] = useState(false);
  // While the panel is open, the back key closes it and leaves the tapped types as they are.
  useBackKeyWhile(isOpen, () => setIsOpen(false));
  // The tiles' current state, which can differ from the last search: tapping a tile changes this
  // without reloading the list.
  const [selectedCodes, setSelectedCodes] = useState<readonly TransactionType['code'][]>([]);

  // Takes the codes as a parameter because a state update becomes visible only in the next render.
  // "重置" can therefore clear the tiles and search with an empty list in the same tap.
  function apply(codes: readonly TransactionType['code'][]) {
    setSelectedCodes(codes);
    setIsOpen(false);
    // Filtering `types` instead of passing `codes` on gives the order of the tiles and drops codes
    // that are no longer offered. With types 1, 2 and 3, tapping 3 and then 1 stores [3, 1] but
    // searches for [1, 3].
    search(types.map(({ code }) => code).filter((code) => codes.includes(code)));
  }
  // Builds a new array each time, since React would ignore a change made inside the old one. With
  // [1, 3] selected, tapping 3 gives [1] and tapping 2 gives [1, 3, 2].
  const toggle = (code: TransactionType['code']) =>
    setSelectedCodes(
      selectedCodes.includes(code) ? selectedCodes.filter((other) => other !== code) : [...selectedCodes, code],
    );

  return (
    <View style={styles.fill}>
      <View style={styles.bar}>
        <Touchable
          accessibilityRole="button"
          onPress={async () => {
            const month = await selectMonth();
            // Without a month from the picker, the caller is not told anything and the list stays
            // as it is.
            if (month) onMonthChange(month);
          }}
          style={styles.button}
        >
          <Text style={styles.buttonText}>{monthTime}</Text>
          <Picture name="iconBottom" size={px2dp(24)} />
        </Touchable>
        {props.onRetry && !types.length ? <RetryButton onRetry={props.onRetry} /> : null}
        {types.length > 0 && (
          <Touchable
            accessibilityRole="button"
            aria-expanded={isOpen}
            onPress={() => setIsOpen(!isOpen)}
            style={styles.button}
          >
            <Text style={[styles.buttonText, isOpen && styles.openButtonText]}>筛选</Text>
            <Picture name="iconBottom" color={isOpen ? Colors.primary4 : undefined} size={px2dp(24)} />
          </Touchable>
        )}
      </View>
      <View style={styles.fill}>
        {props.children}
        {isOpen && (
          <View style={styles.overlay}>
            <View style={styles.panel}>
              <ScrollView style={styles.scroll}>
                <OptionTiles
                  title="类型"
                  options={types}
                  isSelected={({ code }) => selectedCodes.includes(code)}
                  onPress={({ code }) => toggle(code)}
                />
              </ScrollView>
              <View style={styles.buttons}>
                <Button.Submit
                  text="重置"
                  onClick={() => apply([])}
                  boxStyle={[styles.panelButton, styles.resetButton]}
                  btnTextStyle={styles.resetText}
                />
                <Button.Submit text="确定" onClick={() => apply(selectedCodes)} boxStyle={styles.panelButton} />
              </View>
            </View>
            <Touchable
              accessibilityLabel="关闭"
              activeOpacity={1}
              onPress={() => setIsOpen(false)}
              style={styles.fill}
            />
          </View>
        )}
      </View>
    </View>
  );
}

/**
 * `overlay` fills the area below the bar, not the whole screen, so the month and filter buttons
 * can still be tapped while the panel is open. `scroll` limits the height of the tiles, which
 * keeps the two buttons below them in view when there are many types.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    padding: px2dp(20),
    backgroundColor: Colors.fill1,
  },
  button: {
    height: px2dp(64),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingHorizontal: px2dp(24),
    borderRadius: px2dp(32),
    backgroundColor: Colors.fill4,
  },
  buttonText: { fontSize: px2dp(28), color: Colors.text5 },
  openButtonText: { color: Colors.primary4 },
  overlay: { ...StyleSheet.absoluteFill, zIndex: 1, backgroundColor: 'rgba(0,0,0,0.2)' },
  panel: { backgroundColor: Colors.fill1 },
  scroll: { maxHeight: px2dp(560) },
  buttons: { flexDirection: 'row', gap: px2dp(22), paddingHorizontal: px2dp(32), paddingVertical: px2dp(24) },
  panelButton: { flex: 1, width: 'auto', height: px2dp(80), borderRadius: px2dp(40) },
  resetButton: { backgroundColor: Colors.fill4 },
  resetText: { color: Colors.text5 },
});
