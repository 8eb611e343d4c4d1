import { lists } from '@/app/api/tables/lists';
import { SelectSheet } from '@/common';

import type { CompanyVehicle } from './apiTypes';

type SelectOtherCarModalProps = {
  visible: boolean;
  /** Called when the user has closed the sheet, or selected a vehicle. */
  changeVisible: () => void;
  getData: (vehicle: CompanyVehicle) => unknown;
  /** "driver" requests the vehicles that a driver may see; any other value requests the company's vehicles. */
  fromType?: string;
};

/** Lets the user select one of the company's vehicles by its plate number. */
export const SelectOtherCarModal = ({ visible, changeVisible, getData, fromType }: SelectOtherCarModalProps) => (
  <SelectSheet
    {...lists.fleet[fromType === 'driver' ? 'companyCarsForDriver' : 'companyCars']}
    isPagination={false}
    visible={visible}
    onClose={changeVisible}
    title="选择其他车辆"
    placeholder="输入车牌号"
    paramsOf={(carNo) => (carNo ? { carNo } : {})}
    renderRow={({ carNo }) => carNo}
    onSelect={getData}
  />
);
