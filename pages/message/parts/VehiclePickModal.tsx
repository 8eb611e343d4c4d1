/*
 * Offers the company's vehicles in a sheet, with the typed text sent as `carNo` to narrow the
 * list. The parent decides when the sheet is visible and closes it in `changeVisible`.
 */
import { StyleSheet } from 'react-native';

import { lists } from '@/app/api/tables/lists';
import { Colors, px2dp } from '@/app/theme';
import { SelectSheet, Text } from '@/common';

import type { Vehicle } from './resolution';

type VehiclePickModalProps = {
  visible: boolean;
  changeVisible: () => void;
  /**
   * Goes to the sheet unchanged as `onSelect`, so nothing is trimmed here; `VehicleDispatchFields`
   * copies out just `carId` and `carNo`.
   */
  getData: (vehicle: Vehicle) => void;
};

/** A sheet for selecting one of the company's vehicles. */
export const VehiclePickModal = ({ visible, changeVisible, getData }: VehiclePickModalProps) => (
  <SelectSheet
    title="选择车辆"
    visible={visible}
    onClose={changeVisible}
    placeholder="输入车牌号"
    {...lists.fleet.getEnterpriseCarList}
    isPagination={false}
    paramsOf={(carNo) => ({ carNo })}
    keyProps="carId"
    renderRow={({ carNo }) => <Text style={styles.plate}>{carNo}</Text>}
    onSelect={getData}
  />
);

const styles = StyleSheet.create({ plate: { fontSize: px2dp(30), color: Colors.text5 } });
