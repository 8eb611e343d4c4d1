/*
 * Edits one carrier of the source: its company, the kind of vehicle limit, and then a vehicle
 * count or a list of plates, depending on that limit. The carrier itself is held by the parent.
 * Changes go through `edit`, which builds a complete new carrier and passes it on with this item's
 * index, so they show up only when the parent renders the item again. Local state just says which
 * sheet is open. Company and plate choices are checked here before they become an edit.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';
import { isLimitedByCount, isLimitedToNamedVehicles } from '@/business/source';
import { Text, Touchable } from '@/common';
import { SelectField, SelectFieldRow } from '@/common/forms/SelectField';
import { Tiles } from '@/common/picking/Tiles';
import { Icon, Toast } from '@/ui-kit';

import { limitTypeOptions, withChange } from '../carriers';
import type { Carrier } from '../sourceForm';

import { AddCar } from './AddCar';
import { Plates } from './Plates';
import { type EnterpriseEntry, SelectEntList } from './SelectEntList';
import { VehicleCountField } from './VehicleCountField';

type CarrierItemProps = {
  /**
   * Zero-based position in the parent's list, passed to both callbacks. The heading shows it plus
   * one, so index 0 reads 承运方1.
   */
  carrierIndex: number;
  carrier: Carrier;
  /**
   * The whole list, needed here for the duplicate check in `selectCompany`.
   */
  carriers: readonly Carrier[];
  /** Total number of vehicles that the source needs. */
  carQuota: number;
  entList: readonly EnterpriseEntry[];
  delCarrier: (index: number) => unknown;
  /**
   * Receives the complete replacement carrier, not just the changed fields.
   */
  editCarrier: (index: number, carrier: Carrier) => unknown;
};

/** A company that may transport the source's cargo, and how many or which vehicles it may provide. */
export function CarrierItem({ carrierIndex: index, carrier, carriers, carQuota, ...props }: CarrierItemProps) {
  // One value for both sheets, so they can't be open together. Undefined means that both are
  // closed.
  const [visibleSheet, setVisibleSheet] = useState<'enterprise' | 'plate'>();
  // Starts from the `carrier` of the current render, so two calls in one handler wouldn't add up:
  // the second would be built without the first. Related fields therefore belong in one change, as
  // in `selectCompany`.
  const edit = (change: Partial<Carrier>) => props.editCarrier(index, withChange(carrier, change));
  const { assignType, cars } = carrier;

  function selectCompany({ enterpriseId, entName }: EnterpriseEntry) {
    // Compares with the whole list, so a company that is already in it is refused and the carrier
    // stays as it was.
    if (carriers.some((other) => other.enterpriseId === enterpriseId)) return Toast.info('已选择该企业');
    edit({ enterpriseId, enterpriseName: entName });
  }
  // An empty plate is ignored without a message. Both early returns come before the sheet is
  // closed, so the user can correct the entry and try again.
  function addPlate(carNo: string) {
    if (!carNo) return;
    // Compares this carrier's plates with the source's total, not with `carrier.carQuota`. With a
    // total of 3, another plate is accepted while 2 are listed and refused once there are 3.
    if (cars.length >= carQuota) return Toast.fail('总需车辆数不足');
    edit({ cars: [...cars, carNo] });
    setVisibleSheet(undefined);
  }

  // A count of 0 is shown as an empty field, and an empty text is stored as 0, because
  // `Number('')` is 0. Plates are removed by position, so of two equal plates just the chosen one
  // goes. The plate sheet is mounted only while it is open and so starts anew each time; the
  // company sheet stays mounted and is switched by `visible`.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>{`承运方${index + 1}`}</Text>
        <Touchable
          accessibilityRole="button"
          hitSlop={10}
          onPress={() => props.delCarrier(index)}
          style={styles.deleteButton}
        >
          <Icon name="base-icon-minus-circle-fill" size={30} color={Colors.danger4} />
          <Text style={styles.deleteText}>删除</Text>
        </Touchable>
      </View>
      <SelectField
        label="承运方"
        required
        placeholder="未指定"
        selected={{ value: carrier.enterpriseName }}
        isErr={carrier.isErrEnt}
        errText="请选择承运方"
        onPress={() => setVisibleSheet('enterprise')}
      />
      <View style={styles.section}>
        <Tiles
          isSingleChoice
          options={limitTypeOptions}
          isSelected={({ code }) => code === assignType}
          onPress={({ code }) => edit({ assignType: code })}
        />
      </View>
      {isLimitedByCount(carrier) ? (
        <View style={styles.section}>
          <VehicleCountField
            accessibilityLabel="具体车数"
            value={carrier.carQuota ? String(carrier.carQuota) : ''}
            onChange={(count) => edit({ carQuota: Number(count) })}
            showsError={carrier.isErrCarNum}
          />
        </View>
      ) : null}
      {isLimitedToNamedVehicles(carrier) ? (
        <View style={styles.section}>
          <Text style={styles.label}>
            <Text style={styles.star}>*</Text>
            车牌号
          </Text>
          <Plates
            plates={cars.map((carNo) => ({ carNo }))}
            onRemove={(removedIndex) => edit({ cars: cars.filter((_, carIndex) => carIndex !== removedIndex) })}
            onAdd={() => setVisibleSheet('plate')}
          />
          {carrier.isErrCars && !cars.length ? <SelectFieldRow errText="请输入车牌号" /> : null}
        </View>
      ) : null}
      <SelectEntList
        visible={visibleSheet === 'enterprise'}
        entList={props.entList}
        changeVisible={() => setVisibleSheet(undefined)}
        onClickItem={selectCompany}
      />
      {visibleSheet === 'plate' ? (
        <AddCar existingPlates={cars} onClose={() => setVisibleSheet(undefined)} onConfirm={addPlate} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { ...listCard, paddingHorizontal: px2dp(24), paddingBottom: px2dp(24) },
  head: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: Colors.text6 },
  deleteButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  deleteText: { fontSize: px2dp(26), color: Colors.danger4 },
  section: { marginTop: px2dp(24), gap: px2dp(16) },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  star: { color: Colors.danger4 },
});
