/*
 * Joins the map of one vehicle with a summary card and its buttons. `useMonitorRecord` takes the
 * plate and the loader, and returns the record, the function that closes the card and the props
 * for the map; it shares `mapRef` with `VehicleMap`. The card appears only when the record has a
 * title, a type and a state.
 */
import { useRef } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { goTo, type ScreenProps, tip } from '@/app/navigation';
import { isTrailer, plateOf } from '@/business/tracking';

import { MonitorActions } from './parts/MonitorActions';
import { VehicleMap } from './parts/VehicleMap';
import { VehicleSummaryCard } from './parts/VehicleSummaryCard';
import { useMonitorRecord } from './useMonitorRecord';

/** Shows where one vehicle is, with buttons to view its daily report and its track, and to call its driver. */
export function CarManagerMonitorDetail({ route: { params } }: ScreenProps<'CarManagerMonitorDetail'>) {
  const mapRef = useRef<MapViewHandle>(null);
  const { vehicle, close, vehicleMapProps } = useMonitorRecord(mapRef, params.carNo, {
    load: (carNo) => api.supply.getMonitorInfo({ carNo }),
  });
  // Before a record arrives, the plate is an empty text. The report button uses this plate,
  // whereas the track button asks `plateOf`.
  const { carNo = '' } = vehicle ?? {};
  return (
    <VehicleMap mapRef={mapRef} {...vehicleMapProps}>
      {vehicle?.title && vehicle.carTypes && vehicle.carState ? (
        <VehicleSummaryCard vehicle={vehicle} onClose={close}>
          <MonitorActions
            driverContacts={vehicle}
            onNoPhoneNumber={() => tip('暂无联系方式')}
            actions={[
              !isTrailer(vehicle) && ['报告', () => goTo('CarManagerCarReport', { carNo })],
              ['轨迹', () => goTo('CarManagerMapViewLine', { carNo: plateOf(vehicle) ?? '', detail: vehicle })],
            ]}
          />
        </VehicleSummaryCard>
      ) : null}
    </VehicleMap>
  );
}
