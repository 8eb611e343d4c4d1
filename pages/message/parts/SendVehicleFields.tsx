import { useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { FormSelect } from '@/common';

import { DriverPickModal } from './DriverPickModal';
import type { Driver } from './exceptions';
import { type Handling, type Vehicle, withDriverTapped } from './handling';
import { VehiclePickModal } from './VehiclePickModal';

type SendVehicleFieldsProps = { handling: Handling; onChange: (handling: Handling) => void };

/** The vehicles whose plate holds the text; the answer to the newest text counts, and a refusal changes nothing. */
function useVehicles() {
  const [vehicles, setVehicles] = useState<Vehicle[]>([]);
  const newest = useRef('');

  async function search(carNo: string) {
    newest.current = carNo;
    const reply = await api.fleet.getEnterpriseCarList<Vehicle[] | null>({ carNo });
    if (carNo !== newest.current) return;
    if (reply.success) setVehicles(reply.data ?? []);
    else tip(reply.msg);
  }
  useEffect(() => void search(''), []);
  return { vehicles, search };
}

/** Which vehicle goes to help, and who drives it. */
export function SendVehicleFields({ handling, onChange }: SendVehicleFieldsProps) {
  const { vehicle, drivers } = handling;
  const [picking, setPicking] = useState<'vehicle' | 'drivers' | null>(null);
  const { vehicles, search } = useVehicles();
  /** Who may drive a vehicle; it says nothing about another one. */
  const [crew, setCrew] = useState<{ carId: string; list: Driver[] }>();
  const close = () => setPicking(null);

  function takeVehicle({ carId, carNo }: Vehicle) {
    close();
    onChange({ ...handling, vehicle: { carId, carNo }, drivers: [] });
  }
  async function pickDrivers() {
    const carId = vehicle?.carId;
    if (!carId) return tip('请选择安排车辆');
    setPicking('drivers');
    const reply = await api.supply.listCarDriver<Driver[] | null>({ carId });
    if (!reply.success) tip(reply.msg);
    setCrew({ carId, list: (reply.success && reply.data) || [] });
  }

  const available = crew && crew.carId === vehicle?.carId ? crew.list : [];
  return (
    <>
      <FormSelect
        label="安排车辆"
        required
        selected={{ value: vehicle?.carNo }}
        onPress={() => setPicking('vehicle')}
      />
      <FormSelect
        label="司机"
        required
        selected={{ value: drivers.map(({ name }) => name).join(',') }}
        onPress={pickDrivers}
      />
      <VehiclePickModal
        title="选择车辆"
        visible={picking === 'vehicle'}
        list={vehicles}
        changeCarNo={search}
        getData={takeVehicle}
        changeVisible={close}
      />
      <DriverPickModal
        title="选择司机"
        visible={picking === 'drivers'}
        list={available.map((driver) => ({ ...driver, check: drivers.some(({ id }) => id === driver.id) }))}
        getData={(driver) => onChange({ ...handling, drivers: withDriverTapped(drivers, driver) })}
        changeVisible={close}
      />
    </>
  );
}
