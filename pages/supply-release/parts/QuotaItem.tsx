import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { isLimitedByCount, isLimitedToNamedVehicles } from '@/business/source';
import { Text, TextInput } from '@/common';
import { SelectFieldRow } from '@/common/forms/SelectField';
import { Tiles } from '@/common/picking/Tiles';

import { limitTypeOptions } from '../carriers';
import { type CarrierQuota, isLocked } from '../quotas';

import { Plates } from './Plates';

type QuotaItemProps = {
  item: CarrierQuota;
  /** Whether it is too late to change the type of the carrier's limit (`assignType`). */
  isTypeFixed: boolean;
  addPlate: (quota: CarrierQuota) => unknown;
  editCarrier: (quota: CarrierQuota, count: string) => unknown;
  delPlate: (quota: CarrierQuota, index: number) => unknown;
  tagChange: (quota: CarrierQuota, code: number) => unknown;
};

/** The vehicles that a carrier may provide for a published source, and how many it has signed up. */
export function QuotaItem({ item, isTypeFixed, ...props }: QuotaItemProps) {
  const { assignType, carQuota, cars } = item;
  const showsCountError = Boolean(item.isErrCarNum) && !Number(carQuota);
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
        <>
          <View style={styles.row}>
            <Text style={styles.text}>具体车数</Text>
            <TextInput
              accessibilityLabel={`${item.enterpriseName}车数`}
              value={String(carQuota)}
              onChangeText={(text) => props.editCarrier(item, text.replace(/\D/g, ''))}
              keyboardType="number-pad"
              placeholder="输入车数"
              placeholderTextColor={Colors.text2}
              style={[styles.input, showsCountError && styles.invalid]}
            />
            <Text style={styles.text}>辆</Text>
          </View>
          {showsCountError ? <SelectFieldRow errText="请输入车辆数" /> : null}
        </>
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
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  text: { fontSize: px2dp(30), color: Colors.text6 },
  input: {
    flex: 1,
    minWidth: 0,
    height: px2dp(72),
    paddingHorizontal: px2dp(20),
    paddingVertical: 0,
    borderRadius: px2dp(8),
    borderWidth: 1,
    borderColor: Colors.fill4,
    backgroundColor: Colors.fill4,
    fontSize: px2dp(30),
    color: Colors.text6,
  },
  invalid: { borderColor: Colors.danger4 },
});
