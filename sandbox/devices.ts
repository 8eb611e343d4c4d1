/*
 * Keeps the fleet's devices in the `devices` array of `fleetDataOf(data)`, which the save, list,
 * lookup and remove handlers share. A saved device therefore shows up in the next list or lookup.
 */
import { lists } from '../app/api/tables/lists';

import { type Device, fleetDataOf } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';

function saveDevice({ data, enterprise, body }: Call) {
  const { devices } = fleetDataOf(data);
  const device = { ...(body as Device), enterpriseId: enterprise.enterpriseId };
  const existingDevice = devices.find(({ id }) => id === device.id);
  // A known id means an update in place: the device keeps its position, and fields that the body
  // leaves out keep their values.
  if (existingDevice) return void Object.assign(existingDevice, device);
  if (devices.some(({ equNo }) => equNo === device.equNo)) refuse('设备号已存在');
  devices.unshift({ ...device, id: data.nextId() });
}

function listDevices(call: Call) {
  // A missing filter becomes an empty text, which lets every device through. Codes are compared as
  // text, because the parameters are text.
  const { equOrCarNo = '', status = '', equType = '' } = call.params;
  const rows = fleetDataOf(call.data)
    .devices.filter(({ equNo, carNo }) => `${String(equNo)} ${String(carNo)}`.includes(equOrCarNo))
    .filter((device) => !status || String(device.status) === status)
    .filter((device) => !equType || String((device.equType as { code: number }).code) === equType);
  return call.enterprise && paginate(rows, call.params);
}

/** The fleet's GPS trackers and cameras. */
export const deviceHandlers: Handlers = handlersFor('fleet', {
  [routeOf(lists.fleet.pageArchivesCarEquipment)]: listDevices,
  getDeviceInfoByCarId: ({ data, params }) => {
    const device = fleetDataOf(data).devices.find(({ carId }) => carId === params.carId) ?? refuse('无设备信息');
    return { equId: device.id, equNo: device.equNo, equType: 1 };
  },
  getRealTimeVideoByEquId: ({ caller }) => void caller,
  insertOrUpdateCarEquipment: saveDevice,
  removeByEquId: ({ data, params }) => {
    const fleetData = fleetDataOf(data);
    // Assigns to the property of the shared object, since a new local array would be lost. An
    // unknown id removes nothing.
    fleetData.devices = fleetData.devices.filter(({ id }) => id !== params.id);
  },
});
