/*
 * Renders one application as a card, with its details on the left and its state on the right. The
 * numeric state selects the icon and the colour, while the text below the icon is the name that
 * the platform sent. A reason appears only for state 3. The card itself loads nothing: the caller
 * supplies the texts and decides through `onClick` whether it can be tapped.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture, type PictureName } from '@/images';

import type { AuditRecord } from '../apiTypes';

type AuditRecordCardProps = {
  record: AuditRecord;
  header?: string;
  title?: string;
  /**
   * Each line is also its React key, so the lines must differ from each other.
   */
  lines?: string[];
  /** The label before the reason for a rejection. */
  reasonLabel?: string;
  /**
   * Without it, the card has no button role and keeps its full opacity when touched.
   */
  onClick?: () => unknown;
};

type StateStyle = { icon: PictureName; color: string };
const stateStyles: Record<number, StateStyle | undefined> = {
  1: { icon: 'iconWaitYellow', color: '#EF9730' },
  2: { icon: 'iconSuccessGreen', color: Colors.success4 },
};
/**
 * Used for each state that has no entry in `stateStyles`, such as 3.
 */
const rejectedStyle: StateStyle = { icon: 'refuseRed', color: Colors.danger4 };

/** Shows a certification application and its result. */
export function AuditRecordCard({ record, header, title, lines = [], reasonLabel, onClick }: AuditRecordCardProps) {
  // `value` falls back to `code`: `{ code: 1 }` gives 1. These defaults replace undefined but not
  // null.
  const { createTime, auditingState: { code, value = code, name } = {}, auditingReason = '' } = record;
  const { icon, color } = stateStyles[value ?? 0] ?? rejectedStyle;
  return (
    <Touchable
      accessibilityRole={onClick && 'button'}
      activeOpacity={onClick ? undefined : 1}
      onPress={onClick}
      style={styles.card}
    >
      {header ? (
        <Text numberOfLines={1} style={styles.header}>
          {header}
        </Text>
      ) : null}
      <View style={styles.body}>
        <View style={styles.details}>
          <Text style={styles.title}>{title}</Text>
          {[...lines, `申请时间：${createTime ?? ''}`].map((line) => (
            <Text key={line} style={styles.line}>
              {line}
            </Text>
          ))}
        </View>
        <View style={styles.state}>
          <Picture name={icon} size={px2dp(48)} />
          <Text style={[styles.stateText, { color }]}>{name}</Text>
        </View>
      </View>
      {value === 3 ? <Text style={styles.reason}>{`${reasonLabel ?? '拒绝理由：'}${auditingReason}`}</Text> : null}
    </Touchable>
  );
}

/**
 * In `reason`, `overflow: 'hidden'` is needed on iOS, where a text's background otherwise ignores
 * the rounded corners.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(28) },
  header: {
    marginBottom: px2dp(20),
    paddingBottom: px2dp(20),
    fontSize: px2dp(28),
    lineHeight: px2dp(40),
    color: Colors.text5,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  body: { flexDirection: 'row', alignItems: 'center' },
  details: { flex: 1 },
  title: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  line: { marginTop: px2dp(8), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  state: {
    minWidth: px2dp(150),
    alignItems: 'center',
    gap: px2dp(8),
    paddingLeft: px2dp(20),
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: Colors.border1,
  },
  stateText: { fontSize: px2dp(26), lineHeight: px2dp(36) },
  reason: {
    marginTop: px2dp(20),
    padding: px2dp(16),
    borderRadius: px2dp(8),
    overflow: 'hidden',
    fontSize: px2dp(26),
    lineHeight: px2dp(36),
    color: Colors.danger4,
    backgroundColor: Colors.danger1,
  },
});
