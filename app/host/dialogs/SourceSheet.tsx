/*
 * Offers two fixed sources and a cancel row in a `Sheet`. `answer` receives the tapped source, or
 * nothing if the user taps the cancel row or the backdrop, so callers must handle `undefined`.
 */
import { Pressable, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from './Label';
import { Sheet } from './Sheet';

type Source = 'album' | 'camera';
/**
 * The order here is the order on screen. The first item of a pair is what `answer` receives, the
 * second is the label.
 */
const rows: [Source, string][] = [
  ['camera', '拍照'],
  ['album', '从相册选择'],
];

/** Asks where a picture comes from. */
export const SourceSheet = ({ answer }: { answer(source?: Source): void }) => (
  <Sheet onDismiss={() => answer()}>
    {rows.map(([source, text]) => (
      <Pressable key={source} accessibilityRole="button" onPress={() => answer(source)} style={styles.row}>
        <Label>{text}</Label>
      </Pressable>
    ))}
    <View style={styles.gap} />
    <Pressable accessibilityRole="button" onPress={() => answer()} style={[styles.row, styles.last]}>
      <Label style={styles.cancel}>取消</Label>
    </Pressable>
  </Sheet>
);

/**
 * `gap` separates the cancel row from the sources, so the row above it keeps its border.
 */
const styles = StyleSheet.create({
  row: {
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  last: { borderBottomWidth: 0 },
  gap: { height: 8, backgroundColor: Colors.fill4 },
  cancel: { color: Colors.text4 },
});
