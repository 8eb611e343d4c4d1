import { lists } from '@/app/api/tables/lists';
import { PickSheet } from '@/common';

/** The platform's other fields travel along. */
export type CompanyVehicle = { id: string; carNo: string };

type SelectOtherCarModalProps = {
  visible: boolean;
  /** The user closed the sheet, or has chosen. */
  changeVisible: () => void;
  getData: (vehicle: CompanyVehicle) => unknown;
  /** "driver" asks for the vehicles that a driver may see, anything else for those of the company. */
  fromType?: string;
};

/** Picks one of the company's vehicles by its plate. */
export const SelectOtherCarModal = ({ visible, changeVisible, getData, fromType }: SelectOtherCarModalProps) => (
  <PickSheet<CompanyVehicle>
    {...lists.fleet[fromType === 'driver' ? 'carsOfDriver' : 'carsOfReviewer']}
    isPagination={false}
    visible={visible}
    onClose={changeVisible}
    title="选择其他车辆"
    placeholder="输入车牌号"
    paramsOf={(carNo) => (carNo ? { carNo } : {})}
    renderRow={({ carNo }) => carNo}
    onPick={getData}
  />
);
