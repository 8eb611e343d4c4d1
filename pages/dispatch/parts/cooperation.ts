/** The name and style of the tag for each kind of vehicle. `carCooperationTypeId` in cars.ts explains the kinds. */
const cooperationTags: Record<string, { name: string; type: string } | undefined> = {
  1: { name: '自营', type: 'blue' },
  2: { name: '建档', type: 'success' },
  3: { name: '加盟', type: 'green' },
};

export const cooperationTagOf = (code?: string | number) => cooperationTags[code ?? ''];
