/*
 * Draws a waybill as a selectable card with a check mark, its start and end addresses and its
 * creation time. It holds no selection itself: `flag` decides the highlight and the check mark,
 * and a press only reports the waybill and its index. The card therefore changes when the parent
 * passes a new `flag`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import type { Waybill } from '@/business/waybill';
import { Check, Text, Touchable } from '@/common';

/**
 * `transportNo` has to be a string here, so the type checker rejects a waybill whose number may be
 * undefined. The card does not show it, but `onChecked` hands it back with the waybill.
 */
type LinkableWaybill = Pick<Waybill, 'startAddress' | 'endAddress' | 'createTime'> & { transportNo: string };
type WaybillAssociationItemProps = {
  detail: LinkableWaybill;
  index: number;
  flag: boolean;
  onChecked: (detail: LinkableWaybill, index: number) => unknown;
};

/** Shows a waybill that can be selected. */
export function WaybillAssociationItem({ detail, index, flag, onChecked }: WaybillAssociationItemProps) {
  // Shared by the card and its check mark, so both report the same thing. It ignores `flag`:
  // pressing a selected card reports it again, and the parent decides what that means.
  const select = () => onChecked(detail, index);
  const renderPlace = (place: string | undefined, color: string) => (
    <View style={styles.placeRow}>
      <View style={[styles.dot, { backgroundColor: color }]} />
      <Text numberOfLines={1} style={styles.place}>
        {place}
      </Text>
    </View>
  );
  return (
    <Touchable onPress={select} style={[styles.card, flag && styles.selected]}>
      <Check checked={flag} onCheck={select} />
      <View style={styles.content}>
        {renderPlace(detail.startAddress, Colors.success4)}
        <View style={styles.dashedLine} />
        {renderPlace(detail.endAddress, Colors.danger4)}
        <Text style={styles.creationTime}>
          <Text style={styles.label}>创建时间：</Text>
          {detail.createTime}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The dashed line has a left margin of 6 because the dots are 14 wide, which puts their centre at
 * 7.
 */
const styles = StyleSheet.create({
  card: {
    ...listCard,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: px2dp(20),
    paddingRight: px2dp(24),
  },
  selected: { backgroundColor: '#FFF5E8' },
  content: { flex: 1 },
  placeRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  dot: { width: px2dp(14), height: px2dp(14), borderRadius: px2dp(7) },
  place: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  dashedLine: {
    width: 0,
    height: px2dp(20),
    marginLeft: px2dp(6),
    borderLeftWidth: 1,
    borderStyle: 'dashed',
    borderColor: Colors.border2,
  },
  creationTime: {
    marginTop: px2dp(16),
    paddingTop: px2dp(16),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
    fontSize: px2dp(26),
    color: Colors.text5,
  },
  label: { color: Colors.text3 },
});
