export type NamedItem = { id?: string; name?: string };

/**
 * One of the two ways to specify how much of the freight is paid to the fuel card: as an amount per vehicle, or as a
 * percentage.
 */
export type OilCardAmountType = { code: number; name: string; desc: string; value: number };

type OrderState = { name: string; variant: 'orange' | 'green' | 'grey' };

/** `nameInDetails` replaces the name on the details page, where a dispatched order counts as completed. */
export const orderStates: Record<string, (OrderState & { nameInDetails?: string }) | undefined> = {
  0: { name: '待调度', variant: 'orange' },
  1: { name: '已调度', variant: 'grey', nameInDetails: '已完成' },
  2: { name: '已取消', variant: 'grey' },
  3: { name: '已过期', variant: 'grey' },
  4: { name: '进行中', variant: 'green' },
};
