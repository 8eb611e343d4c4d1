/** How a vehicle is affiliated with the company (own, on file or franchised), with the style of its tag. */
const cooperations: Record<string, { name: string; type: string } | undefined> = {
  1: { name: '自营', type: 'blue' },
  2: { name: '建档', type: 'success' },
  3: { name: '加盟', type: 'green' },
};

export const cooperationOf = (code?: string | number) => cooperations[code ?? ''];
