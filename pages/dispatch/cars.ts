export type CarDriver = { id: string; name?: string; mobile?: string };

/** A vehicle that the platform recommends for an order. */
export type RecommendedCar = {
  id: string;
  carNo: string;
  /** The trailer that is already coupled to the vehicle. */
  trailerCarNo?: string;
  /** 3 = a rigid truck (整车), anything else = a tractor. */
  type?: number;
  /** How the vehicle belongs to the company: see `ownershipLabels`. */
  carCooperationTypeId?: string;
  tcarType?: string;
  tcarLength?: string;
  driverName?: string;
  driverPhone?: string;
  driver?: CarDriver[] | null;
};
