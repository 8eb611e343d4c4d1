export type CarDriver = { id: string; name?: string; mobile?: string };

/** A vehicle that the platform recommends for an order. */
export type RecommendedCar = {
  id: string;
  carNo: string;
  /** The trailer that is already coupled to the vehicle. */
  trailerCarNo?: string;
  /** 3 = a rigid truck (整车), anything else = a tractor. */
  type?: number;
  /**
   * "1" = owned by the company, "3" = franchised (owned by a partner who carries cargo for the company), "2" = neither
   * of these, only on file (建档).
   */
  carCooperationTypeId?: string;
  tcarType?: string;
  tcarLength?: string;
  driverName?: string;
  driverPhone?: string;
  driver?: CarDriver[] | null;
};
