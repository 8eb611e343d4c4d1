import { createContext } from 'react';

/**
 * The plate of the truck that a form is about. Photos that are taken for the form show it, even if the driver has
 * several trucks.
 */
export const TruckPlateContext = createContext<string | undefined>(undefined);
