export type CarCounts = { carQuota: number; carQuotaSign: number; carQuotaSurplus: number };

/** Returns why a source can't have this number of vehicles. An empty field counts as 0. */
export function validateCarCount(input: string, { carQuota, carQuotaSign }: CarCounts) {
  const count = Number(input);
  if (count < carQuotaSign) return '不能小于已报名车辆数';
  if (count === Number(carQuota)) return '输入值和总需车辆数相同';
  return count <= 0 ? '输入值不能为0' : '';
}
