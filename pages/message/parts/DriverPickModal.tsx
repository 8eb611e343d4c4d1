/*
 * Offers the drivers of one vehicle in a bottom sheet and reports each tap to the parent. The
 * sheet takes the visibility props for itself and passes the rest to an inner list, which loads
 * the drivers by vehicle id and marks those that the parent has selected. The selection is owned
 * by the parent: a tap calls back, the parent changes its list, and the new props move the check
 * marks.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { Colors, px2dp } from '@/app/theme';
import type { ExceptionDriver } from '@/business/waybill/apiTypes';
import { Check, listFrom, Loaded, QVFilter, Text, Touchable, useServerData } from '@/common';

import { maxDrivers } from './resolution';

type DriverListProps = {
  /** The vehicle whose drivers are offered. */
  carId: string;
  /**
   * The current selection, read only to draw the check marks. Nothing here changes it.
   */
  selectedDrivers: ExceptionDriver[];
  /**
   * Called with the tapped driver whether or not that driver is already selected, so the receiver
   * has to decide between adding and removing, and has to apply the limit shown in the note.
   */
  getData: (driver: ExceptionDriver) => void;
};

function DriverList({ carId, selectedDrivers, getData }: DriverListProps) {
  // The vehicle id is the request parameter, so the list belongs to one vehicle. An empty result
  // is a normal outcome and gets its own text below.
  const result = useServerData(listFrom(api.supply.listCarDriver), { carId });
  // Compares ids rather than objects, because a driver loaded again is a new object and would no
  // longer equal the one that was selected earlier.
  const isSelected = (driver: ExceptionDriver) => selectedDrivers.some(({ id }) => id === driver.id);
  return (
    <Loaded result={result}>
      {(drivers) =>
        drivers.length ? (
          drivers.map((driver) => (
            <Touchable
              key={driver.id}
              accessibilityRole="checkbox"
              aria-checked={isSelected(driver)}
              onPress={() => getData(driver)}
              style={styles.driver}
            >
              <Text style={styles.name}>{driver.mobile ? `${driver.name}(${driver.mobile})` : driver.name}</Text>
              <Check checked={isSelected(driver)} />
            </Touchable>
          ))
        ) : (
          <Text style={styles.emptyText}>该车辆没有司机</Text>
        )
      }
    </Loaded>
  );
}

/**
 * Adds the sheet's own props to those of the list. The 确定 button merely calls changeVisible, since
 * every tap has already been reported and there is nothing left to submit.
 */
type DriverPickModalProps = DriverListProps & { visible: boolean; changeVisible: () => void };

/** A sheet for selecting one driver, or two who take turns driving. */
export const DriverPickModal = ({ visible, changeVisible, ...listProps }: DriverPickModalProps) => (
  <QVFilter
    title="选择司机"
    isBtn={false}
    visible={visible}
    changeVisible={changeVisible}
    renderRight={() => (
      <Touchable accessibilityRole="button" onPress={changeVisible} style={styles.doneButton}>
        <Text style={styles.doneText}>确定</Text>
      </Touchable>
    )}
  >
    <Text style={styles.note}>{`注：最多选择${maxDrivers}个司机`}</Text>
    <View style={styles.list}>
      <DriverList {...listProps} />
    </View>
  </QVFilter>
);

const styles = StyleSheet.create({
  doneButton: { height: px2dp(90), justifyContent: 'center', paddingHorizontal: px2dp(28) },
  doneText: { fontSize: px2dp(30), color: Colors.primary4 },
  note: { paddingHorizontal: px2dp(32), paddingTop: px2dp(20), fontSize: px2dp(26), color: Colors.text3 },
  list: { minHeight: px2dp(400), paddingHorizontal: px2dp(32) },
  driver: {
    height: px2dp(96),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  name: { fontSize: px2dp(30), color: Colors.text5 },
  emptyText: { marginTop: px2dp(120), fontSize: px2dp(28), color: Colors.text3, textAlign: 'center' },
});
