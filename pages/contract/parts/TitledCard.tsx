/*
 * Draws a title above its children on the shared list card style, so the sections of a contract
 * look alike.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { Text } from '@/common';

/** A card with a title, for one section of a contract. */
export const TitledCard = ({ title, children }: { title: string; children?: ReactNode }) => (
  <View style={styles.card}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

/**
 * Spreading `listCard` first lets the padding here override any padding it sets.
 */
const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(28) },
  title: {
    marginBottom: px2dp(12),
    fontSize: px2dp(30),
    lineHeight: px2dp(42),
    fontWeight: 'bold',
    color: Colors.text6,
  },
});
