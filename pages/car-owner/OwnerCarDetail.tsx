/*
 * Loads a vehicle by the id of the list row that the route passes in, and lays out its data, its
 * device and its two drivers. The row is still needed after loading: it supplies the maintenance
 * state, which the reply's type lacks, and the plate if the reply has none. Each driver row leads
 * to `SetDriver`, which returns here through `remountAndGoTo` after a successful assignment.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Loaded, QVTag, Row, RowValue, Text, useServerData } from '@/common';
import { Picture } from '@/images';

import type { VehicleDetail } from './apiTypes';
import { CarDriverRow } from './parts/CarDriverRow';
import { namePlaceholder } from './useDrivers';
import { isInMaintenance } from './vehicles';

/**
 * `isLast` removes the bottom border from the row that ends a section.
 */
type CarInfoRowProps = { label: string; value?: string | number | null; isLast?: boolean };
const CarInfoRow = ({ label, value, isLast }: CarInfoRowProps) => (
  <Row label={label} style={[styles.row, isLast && styles.lastRow]}>
    <RowValue value={value} style={styles.value} />
  </Row>
);
/**
 * Expects a vehicle that has a device, because 0 or null would also read as offline here; the
 * caller checks that first. Status 2 with the info '3天' gives '离线3天', and without info just '离线'.
 */
const formatDeviceState = ({ obdStatus, obdInfo }: VehicleDetail) =>
  obdStatus === 1 ? '在线' : `离线${obdInfo ?? ''}`;

/** Shows one of the owner's vehicles, and who drives it. */
export function OwnerCarDetail({ route }: ScreenProps<'OwnerCarDetail'>) {
  const { data: listedVehicle } = route.params;
  const result = useServerData(api.supply.getCarinfo, { id: listedVehicle.id });

  const renderVehicle = (vehicle: VehicleDetail) => {
    // `type` is the seat to fill: 1 = main driver, 2 = second driver. The name only decides
    // whether the next page is told that a driver is being changed or set for the first time.
    const openDriverSelection = (type: 1 | 2, name?: string) =>
      goTo('SetDriver', { routerFrom: name ? 'changeDriver' : 'setDriver', driverData: { type, carId: vehicle.id } });
    // A driver may have a number but no name yet. The placeholder then stands in, so the seat
    // counts as taken: the mobile '136' alone is shown as '-- 136' and opens 'changeDriver'.
    // Without name and number the result is falsy, and the seat counts as free. `||` treats an
    // empty name like a missing one.
    const mainDriverName = vehicle.ownerDriverName || (vehicle.ownerDriverMobile && namePlaceholder);
    const secondDriverName = vehicle.secondDriverName || (vehicle.secondDrivermobile && namePlaceholder);
    // An age or load of 0 is shown as '-', just like a missing one. The section for the device
    // disappears entirely if `obdStatus` is 0, null or undefined.
    return (
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <View style={styles.vehicle}>
          <Picture name="avatarCar" size={px2dp(120)} />
          <View style={styles.texts}>
            <View style={styles.titleRow}>
              <Text style={styles.plate}>{vehicle.carNo ?? listedVehicle.carNo}</Text>
              {isInMaintenance(listedVehicle) ? <QVTag name="检修保养中" /> : null}
            </View>
            <Text style={styles.joinTime}>{vehicle.createTime ? `${vehicle.createTime} 入驻` : ''}</Text>
          </View>
        </View>
        <View style={styles.section}>
          <CarInfoRow label="车龄" value={vehicle.age ? `${vehicle.age}年` : '-'} />
          <CarInfoRow label="车型" value={vehicle.carType} />
          <CarInfoRow label="车长" value={vehicle.vehicleLength} />
          <CarInfoRow label="载重" value={vehicle.vehicleTonnage || '-'} isLast />
        </View>
        {vehicle.obdStatus ? (
          <View style={styles.section}>
            <CarInfoRow label="OBD设备" value={formatDeviceState(vehicle)} isLast />
          </View>
        ) : null}
        <View style={styles.section}>
          <CarDriverRow
            label="主驾驶"
            name={mainDriverName}
            mobile={vehicle.ownerDriverMobile}
            status={vehicle.ownerDriverStatus}
            onSelect={() => openDriverSelection(1, mainDriverName)}
          />
          <CarDriverRow
            label="副驾驶"
            name={secondDriverName}
            mobile={vehicle.secondDrivermobile}
            status={vehicle.secondDriverStatus}
            isLast
            onSelect={() => openDriverSelection(2, secondDriverName)}
          />
        </View>
      </ScrollView>
    );
  };
  return <Loaded result={result}>{renderVehicle}</Loaded>;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  content: { gap: px2dp(24), paddingVertical: px2dp(24) },
  vehicle: {
    height: px2dp(184),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(24),
    paddingHorizontal: px2dp(32),
    backgroundColor: Colors.fill1,
  },
  texts: { flex: 1, gap: px2dp(8) },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  plate: { fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: '#343332' },
  joinTime: { fontSize: px2dp(24), lineHeight: px2dp(34), color: '#999896' },
  section: { paddingHorizontal: px2dp(32), backgroundColor: Colors.fill1 },
  row: { height: px2dp(104) },
  lastRow: { borderBottomWidth: 0 },
  value: { textAlign: 'left' },
});
