/** A vehicle to select. It also contains all other fields that the platform has returned. */
export type CompanyVehicle = { id: string; carNo: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Returns the URL of a web page about the vehicle and its drivers. */
    'fleet.shareCapacityInfo'(request: { carId: string }): Reply<string>;
    /** Returns the names of the company's groups of vehicles. */
    'supply.queryAllFleet'(request?: NoFields): Reply<string[]>;
  }
  interface ListServices {
    'fleet.companyCars'(params: { carNo?: string }): CompanyVehicle[];
    'fleet.companyCarsForDriver'(params: { carNo?: string }): CompanyVehicle[];
  }
}
