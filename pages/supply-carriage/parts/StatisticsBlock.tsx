/*
 * Lays out a statistics card: a title row, a large total with an icon, an optional row of columns,
 * and any children below. The component holds no data of its own; the parent passes in the numbers
 * together with the result that they came from, which is used here for the reload button. `Column`
 * draws a single number and makes it explain itself or lead somewhere, depending on `note` and
 * `onClick`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { QVToolTip, RetryButton, Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

type StatisticsColumn = {
  /**
   * Also serves as the React key of the column, so it must be unique within a block.
   */
  label: string;
  /**
   * A missing value leaves a blank line of the same height, while 0 is shown.
   */
  value?: Amount;
  /** Called when the user taps the number, to open the records that it counts. */
  onClick?: () => unknown;
  /** How the number is calculated. */
  note?: string;
};

/**
 * The reload button needs both a failure and missing data: if a later load fails while earlier
 * data is still there, the numbers stay without a button.
 */
type StatisticsBlockProps = {
  title: string;
  unit: string;
  /** Shown at the end of the title row. */
  remark?: string;
  label: string;
  /**
   * While this is missing, the label stands alone.
   */
  total?: Amount;
  /** The result of `useServerData`. If the numbers failed to load, a reload button is shown. */
  result: { data?: unknown; failed: boolean; reload: () => unknown };
  icon: PictureName;
  columns?: StatisticsColumn[];
  children?: ReactNode;
};

/**
 * Builds the content once and puts it into one of two wrappers: a tooltip if there is a note, and
 * otherwise a touchable.
 */
const Column = ({ label, value, note, onClick }: StatisticsColumn) => {
  const content = (
    <>
      <View style={styles.label}>
        {note ? <Picture name="iconUnconfirmedGray" size={px2dp(26)} /> : null}
        <Text style={styles.smallText}>{label}</Text>
        {onClick ? <Picture name="iconRightGray" size={px2dp(22)} /> : null}
      </View>
      <Text style={styles.value}>{value ?? ' '}</Text>
    </>
  );
  // An empty note counts as no note, here as well as for the icon in front of the label.
  if (note) {
    return (
      <QVToolTip width={px2dp(420)} content={note}>
        {content}
      </QVToolTip>
    );
  }
  // Without `onClick` the column behaves like plain text: the touchable is disabled and isn't
  // announced as a button.
  return (
    <Touchable accessibilityRole={onClick ? 'button' : undefined} disabled={!onClick} onPress={onClick}>
      {content}
    </Touchable>
  );
};

/** A total in large digits, and the numbers that it is made up of. */
export const StatisticsBlock = ({
  title,
  unit,
  remark,
  label,
  total,
  icon,
  columns = [],
  ...props
}: StatisticsBlockProps) => (
  <View style={styles.block}>
    <View style={styles.head}>
      <Text style={styles.title}>
        {title}
        <Text style={styles.unit}>{unit}</Text>
      </Text>
      {remark ? <Text style={styles.smallText}>{remark}</Text> : null}
    </View>
    <View style={styles.head}>
      <Text style={styles.smallText}>
        {label}
        <Text style={styles.total}>{` ${total ?? ''}`}</Text>
      </Text>
      {props.result.failed && !props.result.data ? <RetryButton onRetry={props.result.reload} /> : null}
      <Picture name={icon} size={px2dp(88)} />
    </View>
    {columns.length ? (
      <View style={styles.columns}>
        {columns.map((column, index) => (
          <View key={column.label} style={[styles.column, index > 0 && styles.dividedColumn]}>
            <Column {...column} />
          </View>
        ))}
      </View>
    ) : null}
    {props.children}
  </View>
);

/**
 * The columns share the width equally through `flex: 1`. The dividing line belongs to the column
 * on its right, so the first column has none.
 */
const styles = StyleSheet.create({
  block: { padding: px2dp(24), gap: px2dp(16), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  unit: { fontSize: px2dp(26), fontWeight: '400', color: Colors.text3 },
  total: {
    fontFamily: 'D-DIN-Bold',
    fontSize: px2dp(56),
    lineHeight: px2dp(72),
    fontWeight: 'bold',
    color: Colors.text6,
  },
  columns: { flexDirection: 'row' },
  column: { flex: 1 },
  dividedColumn: { paddingLeft: px2dp(20), borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border2 },
  label: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4) },
  smallText: { fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
  value: { fontSize: px2dp(36), lineHeight: px2dp(52), fontWeight: 'bold', color: Colors.text6 },
});
