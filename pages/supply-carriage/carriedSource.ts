import { loadingDay, quantityOf, type SourceRecord } from '@/business/source';

/** A source as the company sees it that carries it. */
export type CarriedSource = Omit<SourceRecord, 'status'> & {
  /** 1 = done, 2 = vehicles are still under way. */
  status?: number;
  /** Set when the company has handed the source on to drivers. */
  forwardSourceId?: string | null;
  waitWaybillNum?: number;
  servicePercentStr?: string | null;
  driverJmPer?: number | string;
  driverLsPer?: number | string;
  driverOriginalPer?: number | string;
};

/** What is carried and until when it is loaded. */
export const cargoOf = ({ goodsTypeName, weight, weightUnit, packagingTypeName, orderEndTime }: CarriedSource) =>
  [goodsTypeName, quantityOf(weight, weightUnit?.name), packagingTypeName, loadingDay(orderEndTime)]
    .map((part) => part ?? '')
    .join(' | ');

/** Prices for drivers can change as long as vehicles are under way for a source that was handed on. */
export const mayReprice = ({ status, forwardSourceId }: CarriedSource) => status === 2 && Boolean(forwardSourceId);
