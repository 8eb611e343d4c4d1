/*
 * Lays out label and value pairs as equally wide cells in one strip. One flag switches between two
 * looks: values on top with thin vertical dividers, or labels on top with slashes. In both, the
 * separator is skipped before the first cell, so three stats get two separators.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';

/**
 * The label also serves as the React key, so labels must be unique within one strip.
 */
type Stat = readonly [label: string, value?: ReactNode];

type StatRowProps = {
  /**
   * An element as value is rendered as it is, without the bold value style. Other values, null and
   * undefined included, go into a Text.
   */
  stats: readonly Stat[];
  /** Whether to show the labels above the values and a slash between the values, for example for parts of a total. */
  labelsFirst?: boolean;
};

/** Shows values side by side, each with its label. */
export const StatRow = ({ stats, labelsFirst }: StatRowProps) => (
  <View style={styles.strip}>
    {stats.map(([label, value], index) => (
      <Fragment key={label}>
        {labelsFirst && index > 0 ? <Text style={styles.slash}>/</Text> : null}
        <View style={[styles.cell, !labelsFirst && index > 0 && styles.withDivider]}>
          {labelsFirst ? <Text style={styles.label}>{label}</Text> : null}
          {typeof value === 'object' && value ? value : <Text style={styles.value}>{value}</Text>}
          {labelsFirst ? null : <Text style={styles.label}>{label}</Text>}
        </View>
      </Fragment>
    ))}
  </View>
);

/**
 * The value's minimum height equals its line height of 42, so a cell with an empty value keeps its
 * label level with the others.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    marginTop: px2dp(16),
    paddingVertical: px2dp(18),
    borderRadius: px2dp(12),
    backgroundColor: Colors.fill2,
  },
  cell: { flex: 1, alignItems: 'center' },
  slash: { alignSelf: 'center', fontSize: px2dp(30), color: Colors.text3 },
  withDivider: { borderLeftWidth: StyleSheet.hairlineWidth, borderLeftColor: Colors.border2 },
  value: {
    minHeight: px2dp(42),
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    fontWeight: 'bold',
    color: Colors.text6,
    textAlign: 'center',
  },
  label: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
