import { goTo } from '@/app/navigation';
import { fixedPriceOf, isLoading, type SourceRecord } from '@/business/source';

/** The cities between which a source runs; lists without places give whole addresses. */
function citiesOf({ orderSourceAddressRespons, startAddress = '', endAddress = '' }: SourceRecord) {
  const places = orderSourceAddressRespons ?? [];
  const end = places.findLast((place) => !isLoading(place));
  return { startCity: places.find(isLoading)?.city || startAddress, endCity: end?.city || endAddress };
}

export const openRushOrder = (source: SourceRecord) =>
  goTo('SupplySharingRushOrder', {
    id: source.id,
    ...citiesOf(source),
    item: source,
    assignType: source.assignType,
  });

/** Offers a source to the company's drivers at a price of its own. */
export const openForwarding = (source: SourceRecord) =>
  goTo('ForwardingSource', {
    id: source.id,
    freightConsignorPer: fixedPriceOf(source) ?? '',
    freightUnit: source.freightUnit?.name,
    title: '转发货源',
  });
