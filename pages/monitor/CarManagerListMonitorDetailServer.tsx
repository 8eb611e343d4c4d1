/*
 * Gives useMonitorRecord the functions that load, convert and judge a vehicle's record, and gets
 * back the vehicle and the props for the map. The hook and the map share mapRef. The card appears
 * only when the vehicle has both a title and carTypes; until then the map is shown alone.
 */
import { useRef } from 'react';

import { api } from '@/app/api';
import type { MapViewHandle } from '@/app/host/views';
import { goTo, type ScreenProps, showMessageBox } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { isTrailer, MapVehicleCard, plateOf } from '@/business/tracking';

import { toMapRecord } from './monitored';
import { CurrentTransport } from './parts/CurrentTransport';
import { MonitorActions } from './parts/MonitorActions';
import { VehicleMap } from './parts/VehicleMap';
import { useMonitorRecord } from './useMonitorRecord';

const showNoDriverMessage = () => showMessageBox({ text: '司机暂未接单，请等待司机确认', okText: '确定' });

/**
 * Shows where one vehicle is and what it is carrying, with buttons to view its waybills and its track, and to call its
 * driver.
 */
export function CarManagerListMonitorDetailServer({
  route: { params },
}: ScreenProps<'CarManagerListMonitorDetailServer'>) {
  const mapRef = useRef<MapViewHandle>(null);
  const { vehicle, close, vehicleMapProps } = useMonitorRecord(mapRef, params.carNo, {
    // The company id goes along only for the plate number from the route, and only if the route
    // has one. Otherwise a falsy value is spread, which adds nothing to the request.
    load: (carNo, isFromRoute) =>
      api.fleet.getCarManagementDetail({
        carNo,
        ...(isFromRoute && params.enterpriseId && { enterpriseId: params.enterpriseId }),
      }),
    convert: toMapRecord,
    // The loose comparison covers null and undefined, so a status of 0 still counts as reported.
    hasReported: ({ status }) => status != null,
  });
  // Taken from the loaded vehicle, not from the route.
  const { carNo = '' } = vehicle ?? {};
  // Only status 2 is shown as driving; any other value counts as stopped. For a trailer the first
  // action is false, which leaves just the track button.
  return (
    <VehicleMap mapRef={mapRef} {...vehicleMapProps}>
      {vehicle?.title && vehicle.carTypes ? (
        <MapVehicleCard
          vehicle={vehicle}
          state={
            vehicle.status === 2 ? { name: '行驶', color: Colors.success4 } : { name: '停驶', color: Colors.danger4 }
          }
          onClose={close}
        >
          <CurrentTransport vehicle={vehicle} />
          <MonitorActions
            driverContacts={vehicle}
            onNoPhoneNumber={showNoDriverMessage}
            actions={[
              !isTrailer(vehicle) && ['运单', () => goTo('CarManagerHistoricalWaybillServer', { carNo })],
              ['轨迹', () => goTo('CarManagerMapViewLine', { carNo: plateOf(vehicle) ?? '', detail: vehicle })],
            ]}
          />
        </MapVehicleCard>
      ) : null}
    </VehicleMap>
  );
}
