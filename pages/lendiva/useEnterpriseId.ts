import { useStore } from '@/app/stores';

/** Returns the id of the company for which the user acts. Call it in an observer. */
export const useEnterpriseId = () => String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
