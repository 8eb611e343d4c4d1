import { goTo } from '@/app/navigation';
import { fixedPriceOf, isCargoLoadingPlace, type SourceRecord } from '@/business/source';

/**
 * Returns the start city and the end city of a source, or the full addresses if the list doesn't contain its places.
 */
function citiesOf({ orderSourceAddressRespons, startAddress = '', endAddress = '' }: SourceRecord) {
  const places = orderSourceAddressRespons ?? [];
  const lastUnloadingPlace = places.findLast((place) => !isCargoLoadingPlace(place));
  return {
    startCity: places.find(isCargoLoadingPlace)?.city || startAddress,
    endCity: lastUnloadingPlace?.city || endAddress,
  };
}

export const openVehicleSignUp = (source: SourceRecord) =>
  goTo('SupplySharingRushOrder', {
    id: source.id,
    ...citiesOf(source),
    item: source,
    assignType: source.assignType,
  });

/** Opens the form that offers a source to the company's drivers, at the source's price or at a different price. */
export const openForwarding = (source: SourceRecord) =>
  goTo('ForwardingSource', {
    id: source.id,
    freightConsignorPer: fixedPriceOf(source) ?? '',
    freightUnit: source.freightUnit?.name,
    title: '转发货源',
  });
