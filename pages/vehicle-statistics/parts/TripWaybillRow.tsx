import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import type { Amount } from '@/app/utils';
import { Text, Touchable, useUnits } from '@/common';
import { Picture } from '@/images';

import type { TripWaybill } from '../trips';

/**
 * Returns a function that formats a weight with its unit. Cargo that is counted by the truckload ("Trip") is weighed in
 * tons.
 */
function useWeightFormatter() {
  const { unitNameOf } = useUnits();
  return (netWeight?: Amount, unit?: string) =>
    unit ? `${netWeight ?? ''} ${unitNameOf(unit === 'Trip' ? 'ton' : unit)}` : '--';
}

type TripWaybillRowProps = {
  waybill: TripWaybill;
  /** The waybill's number within the trip, from 1. By default the row has no number. */
  number?: number;
  onClick?: () => unknown;
};

/** One waybill of a trip: start, destination, goods, weight and date. */
export function TripWaybillRow({ waybill, number, onClick }: TripWaybillRowProps) {
  const formatWeight = useWeightFormatter();
  return (
    <Touchable accessibilityRole={onClick && 'button'} disabled={!onClick} onPress={onClick} style={styles.row}>
      <View style={styles.fill}>
        <View style={styles.textRow}>
          <Text numberOfLines={1} style={styles.place}>
            {number ? `${number}.${waybill.startAddress ?? ''}` : waybill.startAddress}
          </Text>
          <Picture name="iconLineRight" size={px2dp(28)} />
          <Text numberOfLines={1} style={styles.place}>
            {waybill.endAddress}
          </Text>
        </View>
        <View style={[styles.textRow, styles.details]}>
          <Text numberOfLines={1} style={[styles.smallText, styles.goods]}>
            {waybill.goodsName || '--'}
          </Text>
          <Text style={styles.smallText}>{formatWeight(waybill.netWeight, waybill.weightUnit)}</Text>
          <Text style={styles.smallText}>{waybill.createTime}</Text>
        </View>
      </View>
      {onClick ? <Picture name="iconRightGray02" size={px2dp(24)} /> : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: px2dp(14) },
  fill: { flex: 1, minWidth: 0 },
  textRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  details: { gap: px2dp(24), marginTop: px2dp(6) },
  place: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text6 },
  goods: { flexShrink: 1 },
  smallText: { flexShrink: 0, fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
