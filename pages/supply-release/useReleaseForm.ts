import dayjs from 'dayjs';
import { useState } from 'react';

import { DataModule } from '@/app/host';
import { goTo, useDeviceResult } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { type AddressKind, regionOf, useAddressRoadSearch, usePlacesForm } from '@/business/freight';
import type { SourceAddress } from '@/business/source';
import { useUnits } from '@/common';

import type { AddressActions } from './parts/SourceAddressItem';
import { createBlankAddress, createBlankPlaceFields, type SourceForm } from './sourceForm';

const addressListFieldOf = (type: AddressKind) => (type === 1 ? 'installAddressList' : 'offAddressList');

const hasRegion = ({ provinceId }: SourceAddress) => Boolean(provinceId);
/**
 * Returns the first loading place and the last unloading place, each in a list that is empty until a place is selected.
 */
const routeEndsOf = ({ installAddressList, offAddressList }: SourceForm) => [
  installAddressList.filter(hasRegion).slice(0, 1),
  offAddressList.filter(hasRegion).slice(-1),
];
const hasSameRouteEnds = (...forms: [SourceForm, SourceForm]) => {
  const [firstRoute, secondRoute] = forms.map((form) =>
    routeEndsOf(form).map(([place]) => place && regionOf(place) + place.addressDetails),
  );
  return firstRoute.join() === secondRoute.join();
};

/** Lets the user pick a time of day. Returns undefined if they cancel. */
export const pickTime = (value: string, themeColor: string = Colors.primary4) =>
  DataModule.selectDate({
    format: 'HH:mm',
    title: '时间选择',
    themeColor,
    wrapSelectorWheel: true,
    showFocusDateInfo: 0,
    defaultTime: value || dayjs().format('HH:00'),
  });

const addressListFields = ['installAddressList', 'offAddressList'] as const;
const fenceFields = ['curVersionCode', 'isOpenElectronicFence', 'electronicFenceRadius'] as const;
/** Fields that only make sense together: see `mergeChanges`. */
const fieldGroups = [
  [...fenceFields, ...addressListFields],
  ['carQuota', 'carNums'],
  ['goodsTypeId', 'goodsTypeName'],
  ['packagingTypeId', 'packagingTypeName'],
  ['weightUnit', 'weight'],
  ['freightUnit', 'pricingType', 'freightConsignorPer'],
  ['pricingType', 'freightConsignorPer'],
  ['orderStartTime', 'orderEndTime'],
  ['oilCardAmountType', 'isOilCard', 'oilCardAmount'],
  ['isDeposit', 'deposit'],
] as const;

/** Returns the data of the form for publishing a source, along with the functions that change its places. */
export function useReleaseForm(initialForm: SourceForm) {
  const { units, retry: retryUnits } = useUnits();
  const ton = units.find(({ name }) => name === '吨');
  const [formRecord, setForm, getLatest, rebaseOrShowConflict] = usePlacesForm(() => initialForm, {
    placeFields: addressListFields,
    dependentFields: [...fenceFields, 'selectRoadLineMap'],
  });
  const withUnits = (sourceForm: SourceForm) => ({
    ...sourceForm,
    weightUnit: sourceForm.weightUnit || ton,
    freightUnit: sourceForm.freightUnit || ton,
  });
  const form = withUnits(formRecord);
  const setFields = (fields: Partial<SourceForm>) => setForm((previous) => ({ ...previous, ...fields }));
  /** The place for which the region picker is open. */
  const [editedPlace, setEditedPlace] = useState<{ type: AddressKind; index: number }>();

  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch(({ roadId, roadName }) =>
    setFields({ selectRoadLineMap: roadId ? { id: roadId, name: roadName } : undefined }),
  );
  /**
   * Applies a change by the user. Looks up a new route line if the first loading place or the last unloading place has
   * changed.
   */
  function change(fields: Partial<SourceForm>) {
    const previousForm = getLatest();
    const [[start], [end]] = routeEndsOf(previousForm);
    const updatedForm = setFields(fields);
    const [loadAddress, unLoadAddress] = routeEndsOf(updatedForm);
    if ('selectRoadLineMap' in fields) return cancelSearch();
    if (loadAddress[0] === start && unLoadAddress[0] === end) return;
    if (start && end) {
      // Keep the route line if it still has the same start and end. Perhaps only the loading or unloading hours have
      // changed.
      if (updatedForm.selectRoadLineMap && hasSameRouteEnds(previousForm, updatedForm)) return;
      setFields({ selectRoadLineMap: undefined });
    }
    void startSearch({ loadAddress, unLoadAddress });
  }

  const placesOf = (type: AddressKind) => getLatest()[addressListFieldOf(type)];
  const withPlace = (type: AddressKind, index: number, fields: Partial<SourceAddress>) => ({
    [addressListFieldOf(type)]: placesOf(type).map((sourceAddress, placeIndex) =>
      placeIndex === index ? { ...sourceAddress, ...fields } : sourceAddress,
    ),
  });

  /**
   * Replaces a place. Clears the loading or unloading hours unless `address` contains them, because the old ones
   * belonged to the previous place.
   */
  const replacePlace = (type: AddressKind, index: number, address: Omit<Partial<SourceAddress>, 'type' | 'sort'>) =>
    change(withPlace(type, index, { ...createBlankAddress(type), ...address, type }));

  useDeviceResult('sourceAddOrEdit', ({ item, index, type }) => {
    if (index === undefined) return;
    replacePlace(type === 1 ? 1 : 2, index, { ...item, addressAlias: item.name ?? '' });
  });
  useDeviceResult('setAddress', ({ address, type, index }) => {
    if (index === undefined || !address) return;
    replacePlace(type === 1 ? 1 : 2, index, { ...address, addressAlias: address.addressDetails });
  });
  useDeviceResult('getCarNumber', change);

  const addressActions: AddressActions = {
    changeAddressVisible(type, index) {
      if (form.curVersionCode) goTo('SupplySharingSelectAddressMap', { type, index });
      else setEditedPlace({ type, index });
    },
    addAddress: (type) => change({ [addressListFieldOf(type)]: [...placesOf(type), createBlankAddress(type)] }),
    deleteAddress: (type, index) =>
      change({ [addressListFieldOf(type)]: placesOf(type).filter((_, placeIndex) => placeIndex !== index) }),
    // Use `setFields`, because `change` would look up a route line for every letter that is typed into the street
    // field.
    onChangeIndexValue: (type, index, field, value) => setFields(withPlace(type, index, { [field]: value })),
    async selectTimes(type, index, field, value) {
      const time = await pickTime(value);
      if (time) setFields(withPlace(type, index, { [field]: time }));
    },
    onChangeOpen: (isOpenElectronicFence) => change({ isOpenElectronicFence }),
    onChangeRadius: (input) => change({ electronicFenceRadius: _.clearNoNum(input) }),
  };
  const changeVersion = () => change({ ...createBlankPlaceFields(), curVersionCode: !getLatest().curVersionCode });

  /**
   * Waits for the route line, and returns the form. `platformForm` is the source's current state on the platform:
   * changes by others are merged into the form. Returns undefined if both the user and somebody else have changed the
   * places.
   */
  async function waitForMergedForm(platformForm?: SourceForm) {
    await waitForSearch();
    if (!platformForm) return withUnits(getLatest());
    const mergedForm = rebaseOrShowConflict(platformForm, fieldGroups);
    if (!mergedForm) return cancelSearch();
    // The route line must belong to the places that are saved, whether these are the user's or somebody else's.
    const { selectRoadLineMap } = hasSameRouteEnds(mergedForm, platformForm) ? mergedForm : getLatest();
    return withUnits({ ...mergedForm, selectRoadLineMap });
  }

  return {
    form,
    waitForMergedForm,
    change,
    addressActions,
    changeVersion,
    editedPlace,
    setEditedPlace,
    replacePlace,
    retryUnits,
  };
}

export type ReleaseForm = ReturnType<typeof useReleaseForm>;
