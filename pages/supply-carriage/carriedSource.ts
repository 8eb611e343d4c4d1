import { formatQuantity, formatShortLoadingDeadline, type SourceRecord } from '@/business/source';

/** A cargo source, as the platform returns it to a company that transports its cargo. */
export type CarriedSource = Omit<SourceRecord, 'status'> & {
  /** 1 = completed, 2 = vehicles are still on the road. */
  status?: number;
  /** Set if the company has forwarded the source to drivers. */
  forwardSourceId?: string | null;
  waitWaybillNum?: number;
  servicePercentStr?: string | null;
  driverJmPer?: number | string;
  driverLsPer?: number | string;
  driverOriginalPer?: number | string;
};

/** Describes the goods, and the last day on which they can be loaded. */
export const formatCargo = ({ goodsTypeName, weight, weightUnit, packagingTypeName, orderEndTime }: CarriedSource) =>
  [goodsTypeName, formatQuantity(weight, weightUnit?.name), packagingTypeName, formatShortLoadingDeadline(orderEndTime)]
    .map((part) => part ?? '')
    .join(' | ');

/**
 * Whether the prices for drivers can still be changed: the source was forwarded, and vehicles are still on the road.
 */
export const canChangePrices = ({ status, forwardSourceId }: CarriedSource) => status === 2 && Boolean(forwardSourceId);
