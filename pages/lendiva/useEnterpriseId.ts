import { useStore } from '@/app/stores';

/** Returns the id of the company that the user is acting for. Call it in an observer. */
export const useEnterpriseId = () => String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
