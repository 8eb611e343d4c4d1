/*
 * Shows the current chart kind as a button and opens a tooltip with all kinds. A tap passes the
 * callback to `closeAndRun` instead of calling `onChange` directly, leaving the closing of the
 * tooltip to it. The component keeps no state, so the parent must pass the new `code` back.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVToolTip, Text, Touchable } from '@/common';
import { Picture } from '@/images';
import { Icon } from '@/ui-kit';

/**
 * The array order is the menu order and is independent of the codes. `as const` keeps the codes as
 * literals, so that `ChartKindCode` becomes `1 | 3 | 2` instead of `number`.
 */
const chartKinds = [
  { code: 1, name: '饼图', icon: 'qvor-icon-pie-chart' },
  { code: 3, name: '柱状图', icon: 'qvor-icon-bar-chart' },
  { code: 2, name: '表格', icon: 'qvor-icon-table' },
] as const;
export type ChartKindCode = (typeof chartKinds)[number]['code'];

const ChartKindLabel = ({ kind, color }: { kind: (typeof chartKinds)[number]; color: string }) => (
  <View style={styles.kind}>
    <Icon name={kind.icon} size={30} color={color} />
    <Text style={[styles.text, { color }]}>{kind.name}</Text>
  </View>
);

/** A menu for switching between a pie chart, a bar chart and a table. */
export const ChartKindMenu = ({ code, onChange }: { code: ChartKindCode; onChange: (code: ChartKindCode) => void }) => (
  <QVToolTip
    label="图表类型"
    width={px2dp(220)}
    content={(closeAndRun) =>
      chartKinds.map((kind) => (
        <Touchable
          key={kind.code}
          accessibilityRole="button"
          onPress={() => closeAndRun(() => onChange(kind.code))}
          style={styles.option}
        >
          <ChartKindLabel kind={kind} color={Colors.text1} />
        </Touchable>
      ))
    }
  >
    <View style={styles.kind}>
      {chartKinds.map((kind) =>
        kind.code === code ? <ChartKindLabel key={code} kind={kind} color={Colors.text5} /> : null,
      )}
      <Picture name="iconBottom" size={px2dp(22)} />
    </View>
  </QVToolTip>
);

const styles = StyleSheet.create({
  kind: { flexDirection: 'row', alignItems: 'center', gap: px2dp(10) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40) },
  option: { paddingVertical: px2dp(14) },
});
