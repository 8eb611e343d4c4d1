/*
 * Lays the filter over its container: scrolling groups at the top, two buttons below them, and a
 * dimmed area in the remaining space that closes the panel. The selection belongs to the caller.
 * `options`, `selection` and `onChange` pass straight through to the groups, and the panel itself
 * only connects the buttons and the dimmed area.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { SourceFilterGroups, type SourceFilterOptions, type SourceFilterSelection } from '@/business/source';
import { Button } from '@/common';

type SourceHallFilterPanelProps = {
  options: SourceFilterOptions;
  selection: SourceFilterSelection;
  /**
   * Takes a function from the previous selection to the next, so the owner can apply quick
   * successive changes to the latest selection.
   */
  onChange: (change: (selection: SourceFilterSelection) => SourceFilterSelection) => void;
  submit: () => void;
  reset: () => void;
  /** Called to close the panel. The selected values stay, and are applied with the next "确定". */
  onClose: () => void;
};

/** The hall's filter, which drops down over the list. */
export const SourceHallFilterPanel = ({ submit, reset, onClose, ...groupProps }: SourceHallFilterPanelProps) => (
  <View style={styles.overlay}>
    <ScrollView style={styles.groups} contentContainerStyle={styles.content}>
      <SourceFilterGroups {...groupProps} showsGoods keepsSelectedDay />
    </ScrollView>
    <View style={styles.buttons}>
      <Button.Submit
        text="重置"
        onClick={reset}
        boxStyle={[styles.button, styles.resetButton]}
        btnTextStyle={styles.resetText}
      />
      <Button.Submit text="确定" onClick={submit} boxStyle={styles.button} btnTextStyle={styles.text} />
    </View>
    <Pressable accessibilityLabel="关闭筛选" onPress={onClose} style={styles.backdrop} />
  </View>
);

/**
 * Long groups shrink and scroll, while the backdrop keeps its minimum height, so there is still a
 * place to tap for closing.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 2 },
  groups: { flexGrow: 0, flexShrink: 1, maxHeight: px2dp(860), backgroundColor: Colors.fill1 },
  content: { paddingBottom: px2dp(30) },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: px2dp(88) },
  resetButton: { backgroundColor: Colors.fill4 },
  text: { fontSize: px2dp(30) },
  resetText: { fontSize: px2dp(30), color: Colors.text5 },
  backdrop: { flex: 1, minHeight: px2dp(80), backgroundColor: 'rgba(0,0,0,0.45)' },
});
