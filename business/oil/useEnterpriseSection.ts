import { api } from '@/app/api';
import { useServerData } from '@/common';

async function loadEnterpriseOptions() {
  const reply = await api.energy.queryEnterpriseList();
  if (!reply.success) return { ...reply, data: undefined };
  return {
    ...reply,
    data: (reply.data ?? []).map(({ entName, enterpriseId }) => ({ name: entName, val: enterpriseId })),
  };
}

/** Returns a filter section with the companies that share an account, or undefined if there are none. */
export function useEnterpriseSection() {
  const { data, failed } = useServerData(loadEnterpriseOptions);
  if (!failed && !data?.length) return;
  // If the companies failed to load, the filter requests them again.
  return { title: '所属企业', options: data ?? (async () => (await loadEnterpriseOptions()).data) };
}
