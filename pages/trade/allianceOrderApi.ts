/*
 * Turns the `allianceOrder` table into typed methods for merchants' order requests.
 */
import { createServiceMethods } from '@/app/api';
import { allianceOrder } from '@/app/api/tables/allianceOrder';

export const allianceOrderApi = createServiceMethods<typeof allianceOrder, 'allianceOrderApi'>(allianceOrder);
