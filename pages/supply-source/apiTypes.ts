import type { Vehicle } from './vehicles';

declare module '@/app/api/apiTypes' {
  interface ListRows {
    'supply.pageTransportCapacityListNew': Vehicle;
  }
}
