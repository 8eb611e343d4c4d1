import type { ServiceTable } from '../endpoint';

/** A company's vehicles, with their location service and documents. */
export const pipecar = {
  applyLocationService: 'GET fleet-app-api/api/v1/entCarManage/applyLocationService writes',
  addEnterpriseCar: 'POST fleet-app-api/api/v1/entCarManage/addEnterpriseCar',
  getCarPictureByCarNo: 'GET fleet-app-api/api/v1/entCarManage/getCarPictureByCarNo',
  updateCarLicense: 'POST fleet-app-api/api/v1/entCarManage/updateCarLicense',
  updateCarRoadTransPermit: 'POST fleet-app-api/api/v1/entCarManage/updateCarRoadTransPermit',
} as const satisfies ServiceTable;
