import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import type { CodeField } from '@/app/utils';
import { listFrom, Picker, useServerData } from '@/common';

/** A vehicle in the owner's list. */
export type OwnedVehicle = {
  id?: string;
  carNo?: string;
  /** In the owner's list, this is a record with the name of the state. Elsewhere, it is a number: 2 = in maintenance. */
  state?: CodeField;
};

const allVehiclesLabel = '全部车辆';
/** Returns the label for the selected vehicle. An empty plate means all vehicles. */
export const plateLabelOf = (carNo: string) => carNo || allVehiclesLabel;

/** Loads the plates of the owner's vehicles, and offers a picker to select one or all of them. */
export function useVehiclePicker() {
  const { data, ...result } = useServerData(listFrom(api.supply.getCarNew));
  const plates = data?.map(({ carNo }) => carNo);

  function openPicker(selectedPlate: string, onSelect: (carNo: string) => void) {
    if (!plates) {
      tip('正在加载选项，请稍后再点');
      return result.loading ? undefined : void result.reload();
    }
    Picker.init({
      pickerTitleText: '选择车辆',
      pickerData: [allVehiclesLabel, ...plates],
      selectedValue: [plateLabelOf(selectedPlate)],
      onPickerConfirm: ([text]) => onSelect(text === allVehiclesLabel ? '' : text),
    });
    Picker.show();
  }
  return { ...result, plates, openPicker };
}

/** Whether the vehicle is in maintenance. A record with the code 2 means that the vehicle is under review. */
export const isInMaintenance = ({ state }: OwnedVehicle) => Number(state) === 2;
