/**
 * Vehicles of other carriers that a dispatcher can also send. They are not part of the company's fleet, and their
 * drivers have no account.
 */
export const partnerVehicles = (
  [
    ['云AK6612', '云A6613挂', '平板', '13米', ['3105', '段应龙', '13529180035']],
    ['云A80365', '云A8037挂', '高低板', '13.5米', ['3101', '普学良', '13577120098']],
    ['云N33086', '云N0512挂', '自卸', '11米', ['3103', '岩温', '13769110027']],
    ['云AC2907', '云A2908挂', '平板', '13米', ['3104', '张海', '13608850011']],
  ] as const
).map(([carNo, trailerCarNo, trailerType, trailerLength, [id, name, mobile]]) => ({
  carNo,
  trailerCarNo,
  trailerType,
  trailerLength,
  driver: { id, name, mobile },
}));
