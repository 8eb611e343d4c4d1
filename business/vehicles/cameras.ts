/** The cameras of a vehicle and its trailer. */
export type VehicleCameras = {
  /** 0 = offline, 1 = online, 2 = no camera. */
  deviceStatus?: number;
  /** The status of each camera: 1 = online. */
  tractorEquId?: string;
  tractorDeviceStatus?: number;
  trailerEquId?: string;
  trailerDeviceStatus?: number;
};

/** Returns the ids of the cameras that are online, or the reason why there is no video. */
export function findOnlineCameraIds(cameras?: VehicleCameras): { errorMessage: string } | { joinedIds: string } {
  if (!cameras || cameras.deviceStatus === 2) return { errorMessage: '无设备信息' };
  if (cameras.deviceStatus === 0) return { errorMessage: '设备已离线' };
  const onlineCameraIds = [
    cameras.tractorDeviceStatus === 1 && cameras.tractorEquId,
    cameras.trailerDeviceStatus === 1 && cameras.trailerEquId,
  ];
  return { joinedIds: onlineCameraIds.filter(Boolean).join(',') };
}
