import { useStore } from '@/app/stores';

/** The company in whose name the user acts; call it in an observer. */
export const useEnterpriseId = () => String(useStore().userStore.enterpriseInfo.enterpriseId ?? '');
