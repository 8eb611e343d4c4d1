export type CarDriver = { id: string; name?: string; mobile?: string };

/** A vehicle that the platform recommends for an order. */
export type PickedCar = {
  id: string;
  carNo: string;
  /** The trailer that it draws already. */
  trailerCarNo?: string;
  /** 3 is a whole vehicle, anything else a tractor. */
  type?: number;
  /** "1" the enterprise's own, "2" filed, "3" franchised. */
  carCooperationTypeId?: string;
  tcarType?: string;
  tcarLength?: string;
  driverName?: string;
  driverPhone?: string;
  driver?: CarDriver[] | null;
};
