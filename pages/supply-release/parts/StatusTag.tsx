/*
 * Shows the name of a status in a bordered tag whose colours follow from its code. Code 0 together
 * with a reason counts as rejected: that switches to the red colours, adds a warning icon and
 * makes the tag tappable to read the reason. In all other cases the tag is plain, disabled text.
 */
import { StyleSheet } from 'react-native';

import { showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import type { EnumValue } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type StatusTagProps = { status?: EnumValue | null; reason?: string };
type TagColors = readonly [background: string, border: string, text: string];

const defaultColors: TagColors = [Colors.fill4, Colors.border1, Colors.text4];
/**
 * Keyed by status code. Codes without an entry get `defaultColors`, hence the `undefined` in the
 * type.
 */
const stateColors: Record<number, TagColors | undefined> = {
  0: ['#FFF8EB', '#FFD19C', '#EF962F'],
  4: [Colors.success1, Colors.success2, Colors.success4],
  5: [Colors.warning1, Colors.warning2, Colors.warning4],
};
const rejectedColors: TagColors = ['#FFF4F2', '#FFB2A8', '#FF4026'];

/** The status of a source. If the source was rejected in the review, tapping the status shows the reason. */
export function StatusTag({ status, reason }: StatusTagProps) {
  // Code 0 alone isn't enough: without a reason, or with an empty one, the tag takes the orange
  // colours of entry 0 and can't be tapped.
  const isRejected = status?.code === 0 && Boolean(reason);
  // A missing status is looked up as -1, which has no entry, so it ends in the default colours.
  const [backgroundColor, borderColor, color] = isRejected
    ? rejectedColors
    : (stateColors[status?.code ?? -1] ?? defaultColors);
  return (
    <Touchable
      accessibilityRole={isRejected ? 'button' : undefined}
      disabled={!isRejected}
      hitSlop={10}
      onPress={() => showMessageBox({ title: '拒绝理由', text: reason, okText: '确定' })}
      style={[styles.tag, { backgroundColor, borderColor }]}
    >
      {isRejected ? <Picture name="iconWarningRed" size={px2dp(24)} /> : null}
      <Text style={[styles.text, { color }]}>{status?.name}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(6),
    paddingHorizontal: px2dp(12),
    borderWidth: 1,
    borderRadius: px2dp(8),
  },
  text: { fontSize: px2dp(24), lineHeight: px2dp(38) },
});
