/*
 * Shows three fields of a form that the parent owns and writes edits back through `change`. Types
 * and lengths come from a picker, whose visibility is the only local state. The total is typed
 * here. Carriers are chosen on another screen, which is given the current total and carriers; its
 * result isn't handled here, so the field shows it once `form.carNums` changes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goTo, tip } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { FormInput, FormSelect, GradientFoldTitle, joinNames, Text } from '@/common';

import type { ReleaseForm } from '../useReleaseForm';

import { CarTypeLengthPicker } from './CarTypeLengthPicker';
import { fieldStyles } from './fieldStyles';

/** Which vehicles the source needs, how many, and from which carriers. */
export function VehicleSection({ form, change }: ReleaseForm) {
  const [isPickerOpen, setIsPickerOpen] = useState(false);
  const { truckTypeRequests: truckTypes, truckLengthRequests: truckLengths, carQuota, carNums } = form;

  function openCarriers() {
    // The total is passed on with the carriers, so it has to be entered first: both "" and "0"
    // stop here with a message.
    if (!Number(carQuota)) return tip('请填写总需车辆数');
    goTo('SourceCarrier', { carQuota, carNums });
  }
  return (
    <View>
      <GradientFoldTitle title="承运要求" />
      <FormSelect
        label="车型车长"
        required
        selected={{ value: truckTypes.length ? `${joinNames(truckTypes)} | ${joinNames(truckLengths)}` : '' }}
        onPress={() => setIsPickerOpen(true)}
        style={fieldStyles.row}
      />
      <FormInput
        label="总需车辆数"
        labelWidth={fieldStyles.labelWidth}
        required
        value={carQuota}
        onChange={(text) => change({ carQuota: text.replace(/\D/g, '') })}
        keyboardType="number-pad"
        maxLength={6}
        unit="车"
        style={fieldStyles.row}
      />
      <FormSelect
        label="指定承运方"
        labelWidth={fieldStyles.labelWidth}
        placeholder="不指定，所有承运方可抢"
        selected={{
          value: carNums.length ? <CarrierNames names={carNums.map((row) => row.enterpriseName)} /> : '',
        }}
        onPress={openCarriers}
        style={fieldStyles.row}
      />
      <CarTypeLengthPicker
        visible={isPickerOpen}
        changeVisible={setIsPickerOpen}
        getData={({ carModel, carLength }) => {
          // Both lists are stored in one change, because the row joins them into a single value.
          change({ truckTypeRequests: carModel, truckLengthRequests: carLength });
          setIsPickerOpen(false);
        }}
      />
    </View>
  );
}

/**
 * Keeps the value short: the names A, B and C become "A等3家", while a single name is shown in full.
 * `names` must not be empty, which the caller checks first.
 */
const CarrierNames = ({ names }: { names: string[] }) => (
  <Text style={styles.names}>{names.length > 1 ? `${names[0]}等${names.length}家` : names[0]}</Text>
);

const styles = StyleSheet.create({ names: { fontSize: px2dp(30) } });
