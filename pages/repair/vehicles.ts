export type Vehicle = { id: string; carNo: string };

/** The vehicles whose plate has the typed part. */
export const matching = (vehicles: readonly Vehicle[], typed: string) =>
  vehicles.filter(({ carNo }) => carNo.toUpperCase().includes(typed.trim().toUpperCase()));
