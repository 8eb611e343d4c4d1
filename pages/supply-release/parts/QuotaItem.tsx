/*
 * Draws the card of one carrier: its name, the signed-up count, a single-choice row of limit types
 * and, below that, the editor that the chosen type calls for. The card keeps no state, so each
 * edit goes to the parent through a callback along with the whole quota, and shows once a changed
 * `item` comes back. The count editor and the plate editor are tested for separately, so a type
 * that passes neither test leaves just the choice row.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { isLimitedByCount, isLimitedToNamedVehicles } from '@/business/source';
import { Text } from '@/common';
import { SelectFieldRow } from '@/common/forms/SelectField';
import { Tiles } from '@/common/picking/Tiles';

import { limitTypeOptions } from '../carriers';
import { type CarrierQuota, isLocked } from '../quotas';

import { Plates } from './Plates';
import { VehicleCountField } from './VehicleCountField';

type QuotaItemProps = {
  item: CarrierQuota;
  /** Whether it is too late to change the type of the carrier's limit (`assignType`). */
  isTypeFixed: boolean;
  addPlate: (quota: CarrierQuota) => unknown;
  editCarrier: (quota: CarrierQuota, count: string) => unknown;
  /**
   * `index` is a position in `item.cars`. The plates are mapped from that array one to one, so
   * filtering or sorting them for display would make this remove the wrong vehicle.
   */
  delPlate: (quota: CarrierQuota, index: number) => unknown;
  tagChange: (quota: CarrierQuota, code: number) => unknown;
};

/** The vehicles that a carrier may provide for a published source, and how many it has signed up. */
export function QuotaItem({ item, isTypeFixed, ...props }: QuotaItemProps) {
  // `cars` may be missing and then counts as an empty list. The plate error needs both `isErrCars`
  // and an empty list, so it goes away with the first entry even while the flag is still set.
  const { assignType, carQuota, cars } = item;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text numberOfLines={1} style={styles.name}>
          {item.enterpriseName}
        </Text>
        <Text style={styles.signedUpCount}>{`已报名${item.carQuotaSur ?? '--'}辆`}</Text>
      </View>
      <Tiles
        isSingleChoice
        disabled={isTypeFixed}
        options={limitTypeOptions}
        isSelected={({ code }) => code === assignType.code}
        onPress={({ code }) => props.tagChange(item, code)}
      />
      {isLimitedByCount(item) ? (
        <VehicleCountField
          accessibilityLabel={`${item.enterpriseName}车数`}
          value={String(carQuota)}
          onChange={(count) => props.editCarrier(item, count)}
          showsError={item.isErrCarNum}
        />
      ) : null}
      {isLimitedToNamedVehicles(item) ? (
        <>
          <Plates
            plates={(cars ?? []).map((car) => ({ carNo: car.carNo, isLocked: isLocked(car) }))}
            onRemove={(index) => props.delPlate(item, index)}
            onAdd={() => props.addPlate(item)}
          />
          {item.isErrCars && !cars?.length ? <SelectFieldRow errText="请输入车牌号" /> : null}
        </>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, padding: px2dp(24), gap: px2dp(24) },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  name: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  signedUpCount: { fontSize: px2dp(26), color: Colors.success4 },
});
