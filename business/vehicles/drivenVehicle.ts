/** A vehicle that a driver drives for a company. The platform returns it once for each of these companies. */
export type DrivenVehicle = {
  carId: string;
  carNo: string;
  /** The plate number of the trailer. */
  trailerNo?: string;
  trailerId?: string;
  trailerType?: string;
  trailerLength?: string;
  enterpriseName?: string;
  enterpriseId?: string;
  /** 1 = owned by the company, 3 = franchised (owned by a partner who carries cargo for the company). */
  cooperationType?: number;
  contractNo?: string;
  /** The id of the user who signed the contract and may view it. */
  contractCustId?: string;
  /** 1 = the contract has expired. */
  overdue?: number | string;
  vlidEndDate?: string; // sic
  /** Set if the driver cannot unbind the vehicle. */
  flag?: unknown;
};
