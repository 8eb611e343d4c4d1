/*
 * Wraps its children in a padded, rounded box and, if there is a title, puts a heading row with a
 * dividing line above them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';

/**
 * `right` is part of the heading row, so it appears only together with a non-empty title.
 */
type SectionCardProps = { title?: string; right?: ReactNode; children: ReactNode };

/** A card on a record's page, with an optional title. */
export const SectionCard = ({ title, right, children }: SectionCardProps) => (
  <View style={styles.card}>
    {title ? (
      <View style={styles.head}>
        <Text style={styles.title}>{title}</Text>
        {right}
      </View>
    ) : null}
    {children}
  </View>
);

/**
 * The spacing below the heading belongs to `head`, so an untitled card starts directly with its
 * children. The card sets no outer margin; its parent has to space the cards.
 */
const styles = StyleSheet.create({
  card: { padding: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: px2dp(16),
    paddingBottom: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
});
