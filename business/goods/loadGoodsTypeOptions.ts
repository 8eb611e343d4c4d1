import { api } from '@/app/api';

/**
 * Loads the goods types in the catalogue as options for a filter, grouped if the catalogue has groups. Returns undefined
 * if loading fails.
 */
export async function loadGoodsTypeOptions() {
  const reply = await api.salesman.allGoods();
  if (!reply.success) return undefined;
  const groups = reply.data ?? [];
  if (!groups.some(({ sons }) => sons?.length)) return groups.map(({ name }) => ({ name, val: name }));
  return groups.flatMap(({ name: group, sons }) => (sons ?? []).map(({ name }) => ({ name, val: name, group })));
}
