/*
 * Lays out a box of bindings: a tag in the top left corner, the rows that the caller passes as
 * children, and optionally a button for adding another. Neither component sends a request; they
 * only call the callbacks they are given, so the caller decides what unbinding or adding does.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { CardActions, Text, WideButton } from '@/common';

import { cardStyles } from './cardStyles';

/**
 * Without `onUnbind` the row has no button at all, and an empty `groupName` leaves out the label
 * next to the title.
 */
type BindingRowProps = { title?: string; groupName?: string; description: string; onUnbind?: () => unknown };

/** A row for a tractor, or for a trailer or driver assigned to it. */
export const BindingRow = ({ title, groupName, description, onUnbind }: BindingRowProps) => (
  <View style={styles.row}>
    <View style={styles.details}>
      <View style={styles.header}>
        <Text style={cardStyles.title}>{title}</Text>
        {groupName ? <Text style={styles.group}>{groupName}</Text> : null}
      </View>
      <Text style={cardStyles.line}>{description}</Text>
    </View>
    {onUnbind ? <CardActions actions={[{ text: '解绑', variant: 'warning', onClick: onUnbind }]} /> : null}
  </View>
);

type BindingCardProps = { tag: string; addButton?: { text: string; onClick: () => unknown }; children: ReactNode };

export const BindingCard = ({ tag, addButton, children }: BindingCardProps) => (
  <View style={[cardStyles.box, styles.card]}>
    <Text style={styles.tag}>{tag}</Text>
    {children}
    {addButton ? (
      <WideButton text={addButton.text} variant="pale" onClick={addButton.onClick} style={styles.addButton} />
    ) : null}
  </View>
);

/**
 * The tag is positioned absolutely and takes up no space, so the card's top padding keeps the
 * first row clear of it: the tag is 34 + 2 × 6 = 46 high, the padding 64. `overflow` clips the tag
 * to the card's outline.
 */
const styles = StyleSheet.create({
  card: { paddingTop: px2dp(64), overflow: 'hidden' },
  tag: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(6),
    borderBottomRightRadius: px2dp(16),
    backgroundColor: Colors.primary1,
    fontSize: px2dp(24),
    lineHeight: px2dp(34),
    color: Colors.primary4,
  },
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(8) },
  details: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  group: {
    paddingHorizontal: px2dp(12),
    borderRadius: px2dp(6),
    backgroundColor: Colors.fill4,
    fontSize: px2dp(22),
    lineHeight: px2dp(34),
    color: Colors.text4,
  },
  addButton: { height: Math.max(44, px2dp(76)), marginTop: px2dp(16) },
});
