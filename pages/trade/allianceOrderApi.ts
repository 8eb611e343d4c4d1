import { methodsOf } from '@/app/api';
import { allianceOrder } from '@/app/api/tables/allianceOrder';

export const allianceOrderApi = methodsOf(allianceOrder);
