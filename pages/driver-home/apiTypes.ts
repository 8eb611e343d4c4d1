/** Whether the driver is waiting in the queue for dispatch. */
export type QueueState = {
  /** 1 = in the queue, 2 = not in the queue. */
  status?: number;
  /** The number of vehicles that come first. The app adds it from `supply.getPosition`. */
  position?: number | null;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'fleet.quitEnterprise'(request: { enterpriseId?: string }): Reply;
    'supply.acceptWaybill'(request: { transportId: string }): Reply;
    'supply.cancelWaybill'(request: { transportId: string }): Reply;
    /** Returns the number of vehicles that come first in the queue for dispatch. */
    'supply.getPosition'(): Reply<number>;
    'user.getSupplyCarDistribution'(): Reply<Pick<QueueState, 'status'>>;
    /** `status`: 1 = join the queue for dispatch, 2 = leave it. */
    'user.saveSupplyCarDistribution'(request: { status: number }): Reply;
  }
}
