import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { InputCell, SelectCell } from '@/business/insurance';
import { HeadTabs, Loading, showOptionPicker, Text, Touchable, useServerData } from '@/common';

import type { Application, Coded } from '../application';
import { emptyApplication, withoutVehicle, withVehicle } from '../draft';
import { useVehicleLookup } from '../useVehicleLookup';

const kinds: { tab: string; type: Application['kind'] }[] = [
  { tab: '有号牌', type: 1 },
  { tab: '新车', type: 2 },
];
const numbers = [
  ['车牌号', 'plateNumber', 1],
  ['车架号', 'vehicleNo', 2],
] as const;

type VehicleFieldsProps = {
  draft: Application;
  onChange: (part: Partial<Application>) => unknown;
  /** Called when the data of a known vehicle is filled in, or is removed together with the vehicle. */
  onFill: (next: Application) => unknown;
};

/** Fields for the vehicle to insure. The platform looks it up by its plate number, or by its VIN if it is new. */
export function VehicleFields({ draft, onChange, onFill }: VehicleFieldsProps) {
  // The data that the platform has filled in. A form that starts with just the plate number and VIN of an unknown
  // vehicle counts as empty.
  const [filled, setFilled] = useState(draft.applyNo || draft.carType || draft.owner.type ? draft : emptyApplication);
  const { found, isUnknown, isAsking } = useVehicleLookup(draft, filled);
  const { data: carTypes = [], ...carTypeAnswer } = useServerData(() =>
    api.common.getDictByClassName<Required<Coded>[]>('CarTypeEnum'),
  );

  function fill(next: Application) {
    onFill(next);
    setFilled(next);
  }
  /**
   * Deleting the number of a known vehicle also clears what was filled in with it. If the user has entered the vehicle
   * themselves, the other fields stay.
   */
  function type(field: 'plateNumber' | 'vehicleNo', kind: Application['kind'], text: string) {
    if (kind !== draft.kind) return onChange({ [field]: text });
    if ((filled.plateNumber || filled.vehicleNo) && !text) return fill(withoutVehicle(draft));
    onChange({ [field]: text, isNewVehicle: false });
  }
  function chooseCarType() {
    const { loading, failed, reload } = carTypeAnswer;
    if (loading || failed) {
      tip('正在加载车辆类型，请稍后再点');
      return loading ? undefined : void reload();
    }
    if (!carTypes.length) return tip('暂无车辆类型信息');
    showOptionPicker('选择车辆类型', carTypes, draft.carType?.name, (carType) => onChange({ carType }));
  }

  const create = {
    showBottomChecked: isUnknown || draft.isNewVehicle,
    bottomChecked: draft.isNewVehicle,
    bottomCheckedAction: (isNewVehicle: boolean) => onChange({ isNewVehicle }),
  };
  const lookup = found.map((vehicle) => (
    <Touchable
      key={`${vehicle.plateNumber}${vehicle.vehicleNo}`}
      accessibilityRole="button"
      onPress={() => fill(withVehicle(draft, vehicle))}
      style={styles.found}
    >
      <Text style={styles.foundText}>{[vehicle.plateNumber, vehicle.vehicleNo].filter(Boolean).join('  ')}</Text>
      <Text style={styles.take}>带入信息</Text>
    </Touchable>
  ));
  return (
    <>
      <HeadTabs tabSources={kinds} status={draft.kind} changeStatus={(kind) => onChange({ kind })} />
      {numbers
        .filter(([, field]) => draft.kind === 1 || field === 'vehicleNo')
        .flatMap(([label, field, kind]) => [
          <InputCell
            key={field}
            label={label}
            value={draft[field]}
            placeholder={`请输入${label}`}
            onChangeText={(text) => type(field, kind, text)}
            clear={draft[field] ? () => type(field, kind, '') : undefined}
            {...(kind === draft.kind && create)}
          />,
          isAsking && kind === draft.kind && <Loading key="asking" style={styles.asking} />,
          ...(kind === draft.kind ? lookup : []),
        ])}
      <SelectCell label="车辆类型" value={draft.carType?.name} onSelect={chooseCarType} bottomLine={false} />
    </>
  );
}

const styles = StyleSheet.create({
  // The same height as the row of a found vehicle, which replaces this row.
  asking: { height: px2dp(88) },
  found: {
    minHeight: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(20),
    backgroundColor: Colors.primary1,
  },
  foundText: { fontSize: px2dp(28), color: Colors.text6 },
  take: { fontSize: px2dp(26), color: Colors.primary4 },
});
