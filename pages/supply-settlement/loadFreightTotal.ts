import { api } from '@/app/api';
import { config } from '@/app/config';
import { requireData } from '@/app/request';
import { store } from '@/app/stores';

/** Returns the freight that the user's company has to pay for these waybills. */
export function loadFreightTotal(waybillIds: string[]) {
  const { enterpriseInfo, userBaseInfo } = store.userStore;
  return requireData(
    api.supply.applySettlement({
      waybillIds,
      enterpriseId: enterpriseInfo.enterpriseId,
      enterprisePay: enterpriseInfo.enterpriseId,
      userId: userBaseInfo.userId,
      appCode: config.terminalCode,
      authCode: config.authCode,
    }),
  );
}
