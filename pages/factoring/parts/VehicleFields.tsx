import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { InputCell, SelectCell } from '@/business/insurance';
import { HeadTabs, Loading, showOptionPicker, Text, Touchable, useServerData } from '@/common';

import type { Application } from '../application';
import { emptyApplication, withoutVehicle, withVehicle } from '../draft';
import { useVehicleLookup } from '../useVehicleLookup';

const vehicleKinds: { tab: string; type: Application['kind'] }[] = [
  { tab: '有号牌', type: 1 },
  { tab: '新车', type: 2 },
];
const plateAndVinFields = [
  ['车牌号', 'plateNumber', 1],
  ['车架号', 'vehicleNo', 2],
] as const;

type VehicleFieldsProps = {
  draft: Application;
  onChange: (changes: Partial<Application>) => unknown;
  /** Called when the data of a known vehicle is filled in, or is removed together with the vehicle. */
  onFill: (newDraft: Application) => unknown;
};

/** Fields for the vehicle to insure. The platform looks it up by its plate number, or by its VIN if it is new. */
export function VehicleFields({ draft, onChange, onFill }: VehicleFieldsProps) {
  // The data that the platform has filled in. A form that starts with just the plate number and VIN of an unknown
  // vehicle counts as empty.
  const [autofilledApplication, setAutofilledApplication] = useState(
    draft.applyNo || draft.carType || draft.owner.type ? draft : emptyApplication,
  );
  const { vehicles, isVehicleUnknown, isSearching } = useVehicleLookup(draft, autofilledApplication);
  const { data: carTypes = [], ...carTypesResult } = useServerData(api.common.getDictByClassName, 'CarTypeEnum');

  function fillForm(newDraft: Application) {
    onFill(newDraft);
    setAutofilledApplication(newDraft);
  }
  /**
   * Deleting the number of a known vehicle also clears what was filled in with it. If the user has entered the vehicle
   * themselves, the other fields stay.
   */
  function changeNumber(field: 'plateNumber' | 'vehicleNo', kind: Application['kind'], text: string) {
    if (kind !== draft.kind) return onChange({ [field]: text });
    if ((autofilledApplication.plateNumber || autofilledApplication.vehicleNo) && !text)
      return fillForm(withoutVehicle(draft));
    onChange({ [field]: text, createsVehicle: false });
  }
  function selectCarType() {
    const { loading, failed, reload } = carTypesResult;
    if (loading || failed) {
      tip('正在加载车辆类型，请稍后再点');
      return loading ? undefined : void reload();
    }
    if (!carTypes.length) return tip('暂无车辆类型信息');
    showOptionPicker('选择车辆类型', carTypes, draft.carType?.name, (carType) => onChange({ carType }));
  }

  const newVehicleCheckboxProps = {
    showBottomChecked: isVehicleUnknown || draft.createsVehicle,
    bottomChecked: draft.createsVehicle,
    bottomCheckedAction: (createsVehicle: boolean) => onChange({ createsVehicle }),
  };
  const vehicleRows = vehicles.map((vehicle) => (
    <Touchable
      key={`${vehicle.plateNumber}${vehicle.vehicleNo}`}
      accessibilityRole="button"
      onPress={() => fillForm(withVehicle(draft, vehicle))}
      style={styles.vehicle}
    >
      <Text style={styles.vehicleText}>{[vehicle.plateNumber, vehicle.vehicleNo].filter(Boolean).join('  ')}</Text>
      <Text style={styles.fillInText}>带入信息</Text>
    </Touchable>
  ));
  return (
    <>
      <HeadTabs tabSources={vehicleKinds} status={draft.kind} changeStatus={(kind) => onChange({ kind })} />
      {plateAndVinFields
        .filter(([, field]) => draft.kind === 1 || field === 'vehicleNo')
        .flatMap(([label, field, kind]) => [
          <InputCell
            key={field}
            label={label}
            value={draft[field]}
            placeholder={`请输入${label}`}
            onChangeText={(text) => changeNumber(field, kind, text)}
            clear={draft[field] ? () => changeNumber(field, kind, '') : undefined}
            {...(kind === draft.kind && newVehicleCheckboxProps)}
          />,
          isSearching && kind === draft.kind && <Loading key="searching" style={styles.spinner} />,
          ...(kind === draft.kind ? vehicleRows : []),
        ])}
      <SelectCell label="车辆类型" value={draft.carType?.name} onSelect={selectCarType} bottomLine={false} />
    </>
  );
}

const styles = StyleSheet.create({
  // The same height as the row of a found vehicle, which replaces this row.
  spinner: { height: px2dp(88) },
  vehicle: {
    minHeight: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(20),
    backgroundColor: Colors.primary1,
  },
  vehicleText: { fontSize: px2dp(28), color: Colors.text6 },
  fillInText: { fontSize: px2dp(26), color: Colors.primary4 },
});
