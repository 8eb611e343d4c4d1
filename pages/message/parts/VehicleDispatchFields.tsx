/*
 * Lets the user pick a vehicle and then its drivers, each in a sheet that a select field opens.
 * The choice itself is not kept here: the caller owns `resolution`, and each pick hands it a whole
 * new object through `onChange`. Picking a vehicle empties the driver list, even if it is the same
 * vehicle again. The driver sheet needs a `carId`, so it is mounted only once there is a vehicle;
 * until then the driver field just shows a tip.
 */
import { useState } from 'react';

import { tip } from '@/app/navigation';
import { FormSelect } from '@/common';

import { DriverPickModal } from './DriverPickModal';
import { type ExceptionResolution, toggleDriver } from './resolution';
import { VehiclePickModal } from './VehiclePickModal';

type VehicleDispatchFieldsProps = {
  resolution: ExceptionResolution;
  onChange: (resolution: ExceptionResolution) => void;
};

/** The fields for the vehicle that is dispatched to help, and for its drivers. */
export function VehicleDispatchFields({ resolution, onChange }: VehicleDispatchFieldsProps) {
  const { vehicle, drivers } = resolution;
  // One value serves both sheets, so they can't be visible together; null means that both are
  // closed.
  const [visibleSheet, setVisibleSheet] = useState<'vehicle' | 'drivers' | null>(null);
  const close = () => setVisibleSheet(null);
  return (
    <>
      <FormSelect
        label="安排车辆"
        required
        selected={{ value: vehicle?.carNo }}
        onPress={() => setVisibleSheet('vehicle')}
      />
      <FormSelect
        label="司机"
        required
        selected={{ value: drivers.map(({ name }) => name).join(',') }}
        onPress={() => (vehicle ? setVisibleSheet('drivers') : tip('请选择安排车辆'))}
      />
      <VehiclePickModal
        visible={visibleSheet === 'vehicle'}
        changeVisible={close}
        getData={({ carId, carNo }) => onChange({ ...resolution, vehicle: { carId, carNo }, drivers: [] })}
      />
      {vehicle ? (
        <DriverPickModal
          visible={visibleSheet === 'drivers'}
          changeVisible={close}
          carId={vehicle.carId}
          selectedDrivers={drivers}
          getData={(driver) => onChange({ ...resolution, drivers: toggleDriver(drivers, driver) })}
        />
      ) : null}
    </>
  );
}
