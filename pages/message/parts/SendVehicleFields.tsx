/*
 * Links two form fields to two picker sheets. Picks go to the parent as a new handling object,
 * while only the open sheet is local state. A vehicle has to come first, because the drivers are
 * loaded by its id.
 */
import { useState } from 'react';

import { tip } from '@/app/navigation';
import { FormSelect } from '@/common';

import { DriverPickModal } from './DriverPickModal';
import { type Handling, toggleDriver } from './handling';
import { VehiclePickModal } from './VehiclePickModal';

type SendVehicleFieldsProps = { handling: Handling; onChange: (handling: Handling) => void };

/** The fields for the vehicle that is dispatched to help, and for its drivers. */
export function SendVehicleFields({ handling, onChange }: SendVehicleFieldsProps) {
  const { vehicle, drivers } = handling;
  // One value for both sheets means that they can't be open at the same time.
  const [openSheet, setOpenSheet] = useState<'vehicle' | 'drivers' | null>(null);
  // Shared by both sheets. Picking a vehicle also empties drivers, as those chosen before belong
  // to the previous vehicle.
  const close = () => setOpenSheet(null);
  return (
    <>
      <FormSelect
        label="安排车辆"
        required
        selected={{ value: vehicle?.carNo }}
        onPress={() => setOpenSheet('vehicle')}
      />
      <FormSelect
        label="司机"
        required
        selected={{ value: drivers.map(({ name }) => name).join(',') }}
        onPress={() => (vehicle ? setOpenSheet('drivers') : tip('请选择安排车辆'))}
      />
      <VehiclePickModal
        visible={openSheet === 'vehicle'}
        changeVisible={close}
        getData={({ carId, carNo }) => onChange({ ...handling, vehicle: { carId, carNo }, drivers: [] })}
      />
      {vehicle ? (
        <DriverPickModal
          visible={openSheet === 'drivers'}
          changeVisible={close}
          carId={vehicle.carId}
          selectedDrivers={drivers}
          getData={(driver) => onChange({ ...handling, drivers: toggleDriver(drivers, driver) })}
        />
      ) : null}
    </>
  );
}
