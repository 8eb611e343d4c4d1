import { type CarriedSource, formatQuantity, formatShortLoadingDeadline } from '@/business/source';

/** Describes the goods, and the last day on which they can be loaded. */
export const formatCargo = ({ goodsTypeName, weight, weightUnit, packagingTypeName, orderEndTime }: CarriedSource) =>
  [goodsTypeName, formatQuantity(weight, weightUnit?.name), packagingTypeName, formatShortLoadingDeadline(orderEndTime)]
    .map((part) => part ?? '')
    .join(' | ');

/**
 * Whether the prices for drivers can still be changed: the source was forwarded, and vehicles are still on the road.
 */
export const canChangePrices = ({ status, forwardSourceId }: CarriedSource) => status === 2 && Boolean(forwardSourceId);
