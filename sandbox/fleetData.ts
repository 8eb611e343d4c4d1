import { accounts } from './accounts';
import { type Car, type Data, now, perSandbox, type Row } from './data';
import { type Call, refuse } from './handlers';
import { trailerPlates } from './orderSamples';

/** What a fleet manager has set for a vehicle or a trailer, in addition to the record that drivers also see. */
export type VehicleSettings = {
  kind: number;
  isDelete: number;
  tagCodes: string[];
  trailerType: string;
  vehicleLength: string;
  axisNumber: string;
  ownerName: string;
  group: string;
  /** The status of the vehicle's cameras: 0 = offline, 1 = online, 2 = no camera. */
  deviceStatus: number;
};
type Trailer = VehicleSettings & { id: string; carNo: string };

export const vehicleTags = ['危险品', '冷链', '大件运输', '集装箱'].map((name, index) => ({
  bizCode: `M${index + 1}`,
  name,
}));
export const vehicleKindNames: Record<number, string> = { 1: '牵引车', 2: '挂车', 3: '整车' };
export const fleetGroups = ['昆明一队', '滇西车队', '冷链组'];

const createSettings = (overrides: Partial<VehicleSettings> = {}): VehicleSettings => ({
  kind: 1,
  isDelete: 1,
  tagCodes: [],
  trailerType: '',
  vehicleLength: '',
  axisNumber: '6轴',
  ownerName: '',
  group: fleetGroups[0],
  deviceStatus: 2,
  ...overrides,
});

/** The settings of a truck that doesn't pull a trailer. */
const rigidTruck = { kind: 3, trailerType: '高栏', vehicleLength: '9.6米', axisNumber: '4轴' };

const createDevice = (id: string, equNo: string, car: { carId: string; carNo: string }, status: number) => ({
  id,
  equNo,
  ...car,
  status,
  binder: '王敏',
  buildTime: now(),
  createTime: now(),
  enterpriseId: '2001',
  equNote: '',
  equType: { code: 1, name: 'DVR1', value: 1 },
});

export type Device = Row & { id: string; carId: string; equNo: string; carNo: string; status: number };

const createFleetData = () => ({
  carSettings: new Map<string, VehicleSettings>([
    ['4001', createSettings({ tagCodes: ['M3', 'M4'], ownerName: accounts.carOwner.name, deviceStatus: 1 })],
    ['4002', createSettings({ ownerName: accounts.carOwner.name, deviceStatus: 0 })],
    ['4103', createSettings({ ...rigidTruck, isDelete: 2 })],
  ]),
  trailers: trailerPlates.map((carNo, index): Trailer => ({
    ...createSettings({
      kind: 2,
      trailerType: '平板',
      vehicleLength: '13米',
      axisNumber: '3轴',
      group: fleetGroups[index % 2],
    }),
    id: String(4301 + index),
    carNo,
  })),
  devices: [
    createDevice('4401', 'QV20260001', { carId: '4001', carNo: '云AD5821' }, 1),
    createDevice('4402', 'QV20260002', { carId: '4002', carNo: '云AF9036' }, 0),
    createDevice('4403', 'QV20260003', { carId: '', carNo: '' }, 0),
  ] as Device[],
  /** Drivers who no longer work for the company. */
  formerDriverIds: new Set<string>(['10010']),
  /** Photos of drivers' documents that the company has uploaded. They replace the drivers' own photos. */
  pictures: new Map<string, Row>(),
});

/** Returns the records that fleet managers keep. */
export const fleetDataOf = perSandbox(createFleetData);

/** Returns the settings of a vehicle. A new vehicle gets the default settings. */
export function settingsOf(data: Data, { carId, trailerNo }: Pick<Car, 'carId' | 'trailerNo'>) {
  const { carSettings } = fleetDataOf(data);
  const vehicleSettings = carSettings.get(carId) ?? createSettings(trailerNo ? {} : rigidTruck);
  carSettings.set(carId, vehicleSettings);
  return vehicleSettings;
}

/** Returns the company's vehicles whose documents were approved. */
export const certifiedCarsOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.cars.filter((car) => car.enterpriseId === enterpriseId && (car.certificationState ?? 2) === 2);

export const carOf = (call: Call, id: unknown) =>
  certifiedCarsOf(call).find(({ carId }) => carId === String(id)) ?? refuse('没有这辆车');
