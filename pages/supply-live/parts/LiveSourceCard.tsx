/*
 * Shows one source of goods as a card that works like a checkbox. The caller owns the selection:
 * the card reads it from `siCheck` on the source and only reports a press through `onClick`.
 * `routeLabelsOf` supplies both ends of the route and `fixedPriceOf` the price, while `Place` and
 * `Detail` lay out the single lines.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { fixedPriceOf, routeLabelsOf } from '@/business/source';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { LiveSource } from '../useLiveTransport';

type LiveSourceCardProps = { source: LiveSource; onClick: () => unknown };

const Place = ({ color, children }: { color: string; children?: string }) => (
  <View style={styles.place}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <Text numberOfLines={1} style={styles.address}>
      {children}
    </Text>
  </View>
);

const Detail = ({ name, children }: { name: string; children?: string }) => (
  <View style={styles.detail}>
    <Text numberOfLines={1} style={styles.value}>
      {children}
    </Text>
    <Text style={styles.name}>{name}</Text>
  </View>
);

/** A source that the user can select to see only its vehicles on the map. */
export function LiveSourceCard({ source, onClick }: LiveSourceCardProps) {
  // `siCheck` is optional, so a source without it counts as not selected. The same flag drives the
  // border, the badge colour and the state that screen readers announce.
  const { siCheck: isSelected = false, freightUnit } = source;
  // A price that is missing, zero or not a number fails the `Number(price)` test below, and the
  // card then shows 电话议价. A price of 120 with the unit 吨 becomes "120元/吨".
  const price = fixedPriceOf(source);
  const { startAddress, endAddress } = routeLabelsOf(source);
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityLabel={`${startAddress}到${endAddress}`}
      aria-checked={isSelected}
      onPress={onClick}
      style={[styles.card, isSelected && styles.selected]}
    >
      <View style={[styles.badge, isSelected && styles.selectedBadge]}>
        <Picture name="iconSuccessWhite" size={px2dp(20)} />
      </View>
      <Place color={Colors.success4}>{startAddress}</Place>
      <Place color={Colors.danger4}>{endAddress}</Place>
      <View style={styles.details}>
        <Detail name="货物">{source.goodsTypeName}</Detail>
        <Detail name="总货量">{`${source.weight ?? ''}${source.weightUnit?.name ?? ''}`}</Detail>
        <Detail name="单价">{Number(price) ? `${price}元/${freightUnit?.name ?? ''}` : '电话议价'}</Detail>
      </View>
    </Touchable>
  );
}

/**
 * The badge lies in the top right corner, outside the layout flow. `place` therefore keeps 40 free
 * on the right, the width of the badge, so that a long address does not run under it. `overflow:
 * 'hidden'` cuts the badge to the card's rounded corner.
 */
const styles = StyleSheet.create({
  card: {
    marginTop: px2dp(16),
    padding: px2dp(20),
    borderRadius: px2dp(12),
    borderWidth: 1,
    borderColor: Colors.border1,
    overflow: 'hidden',
  },
  selected: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: px2dp(40),
    height: px2dp(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: px2dp(12),
    backgroundColor: '#DBDBDB',
  },
  selectedBadge: { backgroundColor: Colors.primary4 },
  place: { flexDirection: 'row', alignItems: 'center', paddingRight: px2dp(40) },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7), marginRight: px2dp(14) },
  address: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(44), color: Colors.text6 },
  details: { flexDirection: 'row', marginTop: px2dp(12) },
  detail: { flex: 1, alignItems: 'center' },
  value: { fontSize: px2dp(28), lineHeight: px2dp(40), fontWeight: 'bold', color: Colors.text6 },
  name: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
