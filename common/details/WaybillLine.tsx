import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { px2dp, text3 } from '@/app/theme';

import { Text } from '../base/Text';
import { GradientBadge } from '../tags/GradientBadge';

type WaybillLineProps<Point> = {
  /** 1 = loading, anything else = unloading */
  type?: number | '';
  /** The labels of the loading and unloading badges. */
  tips?: readonly [load: string, unload: string];
  /** Whether to draw the line to the next point. The last point has none. */
  lineIsShow?: boolean;
  /** In design pixels. */
  lineHeight?: number;
  /** Shown between this point and the next, such as the distance. */
  lineText?: string;
  sources?: Point;
  renderInfoItem?: (point: Point) => ReactNode;
};

const colors = { load: ['#7EE35E', '#2CBD26'], unload: ['#F48F25', '#EB2F2F'] } as const;

/** One point of a waybill's route: the loading or unloading badge, its details, and the line to the next point. */
export const WaybillLine = <Point,>({
  type = 1,
  tips = ['装', '卸'],
  lineIsShow = true,
  lineHeight = 100,
  ...props
}: WaybillLineProps<Point>) => (
  <View>
    <View style={styles.row}>
      <View style={styles.column}>
        <GradientBadge tips={tips[type === 1 ? 0 : 1]} colors={type === 1 ? colors.load : colors.unload} />
        {lineIsShow ? <View style={[styles.line, { minHeight: px2dp(lineHeight) }]} /> : null}
      </View>
      <View style={styles.info}>{props.renderInfoItem?.(props.sources as Point)}</View>
    </View>
    {lineIsShow ? (
      <View style={styles.connector}>
        <View style={styles.column}>
          <View style={[styles.line, { minHeight: px2dp(60) }]} />
        </View>
        <Text style={styles.text}>{props.lineText}</Text>
      </View>
    ) : null}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  column: { width: px2dp(35), alignItems: 'center' },
  info: { flex: 1, marginLeft: px2dp(16) },
  connector: { flexDirection: 'row', alignItems: 'center' },
  // Stretches down to the next point, however tall the details next to it are.
  line: { flexGrow: 1, borderLeftWidth: 1, borderStyle: 'dashed', borderColor: text3 },
  text: { marginLeft: px2dp(16), fontSize: px2dp(24), lineHeight: px2dp(36), color: text3 },
});
