import dayjs from 'dayjs';
import { useState } from 'react';

import { DataModule } from '@/app/host';
import { goTo, useDeviceResult } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { _ } from '@/app/utils';
import { regionOf, useAddressRoadSearch, useRouteForm } from '@/business/freight';
import { useUnits } from '@/common';

import type { AddressActions } from './parts/SourceAddressItem';
import { type AddressKind, blankAddress, blankPlaces, type SourceAddress, type SourceForm } from './sourceForm';

const listOf = (type: AddressKind) => (type === 1 ? 'installAddressList' : 'offAddressList');

const isChosen = ({ provinceId }: SourceAddress) => Boolean(provinceId);
/**
 * Returns the first loading place and the last unloading place, each in a list that is empty until a place is chosen.
 */
const endsOf = ({ installAddressList, offAddressList }: SourceForm) => [
  installAddressList.filter(isChosen).slice(0, 1),
  offAddressList.filter(isChosen).slice(-1),
];
const isSameWay = (...forms: [SourceForm, SourceForm]) => {
  const [one, other] = forms.map((form) => endsOf(form).map(([end]) => end && regionOf(end) + end.addressDetails));
  return one.join() === other.join();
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

const lists = ['installAddressList', 'offAddressList'] as const;
const fence = ['curVersionCode', 'isOpenElectronicFence', 'electronicFenceRadius'] as const;
/** Fields that only make sense together: see `mergeChanges`. */
const groups = [
  [...fence, ...lists],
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
export function useReleaseForm(first: SourceForm) {
  const { units, retry: retryUnits } = useUnits();
  const ton = units.find(({ name }) => name === '吨');
  const [held, setForm, newest, rebaseOrTell] = useRouteForm(() => first, {
    placeFields: lists,
    dependentFields: [...fence, 'selectRoadLineMap'],
  });
  const withUnits = (now: SourceForm) => ({
    ...now,
    weightUnit: now.weightUnit || ton,
    freightUnit: now.freightUnit || ton,
  });
  const form = withUnits(held);
  const set = (fields: Partial<SourceForm>) => setForm((previous) => ({ ...previous, ...fields }));
  /** The place for which the region picker is open. */
  const [asked, setAsked] = useState<{ type: AddressKind; index: number }>();

  const { startSearch, waitForSearch, cancelSearch } = useAddressRoadSearch(({ roadId, roadName }) =>
    set({ selectRoadLineMap: roadId ? { id: roadId, name: roadName } : undefined }),
  );
  /**
   * Applies a change by the user. Looks up a new route line if the first loading place or the last unloading place has
   * changed.
   */
  function change(fields: Partial<SourceForm>) {
    const before = newest();
    const [[from], [to]] = endsOf(before);
    const now = set(fields);
    const [loadAddress, unLoadAddress] = endsOf(now);
    if ('selectRoadLineMap' in fields) return cancelSearch();
    if (loadAddress[0] === from && unLoadAddress[0] === to) return;
    if (from && to) {
      // Keep the route line if it still has the same start and end. Perhaps only the loading or unloading hours have
      // changed.
      if (now.selectRoadLineMap && isSameWay(before, now)) return;
      set({ selectRoadLineMap: undefined });
    }
    void startSearch({ loadAddress, unLoadAddress });
  }

  const placesOf = (type: AddressKind) => newest()[listOf(type)];
  const withPlace = (type: AddressKind, index: number, fields: Partial<SourceAddress>) => ({
    [listOf(type)]: placesOf(type).map((sourceAddress, other) =>
      other === index ? { ...sourceAddress, ...fields } : sourceAddress,
    ),
  });

  /**
   * Replaces a place. Clears the loading or unloading hours unless `address` contains them, because the old ones
   * belonged to the previous place.
   */
  const replace = (type: AddressKind, index: number, address: Omit<Partial<SourceAddress>, 'type' | 'sort'>) =>
    change(withPlace(type, index, { ...blankAddress(type), ...address, type }));

  useDeviceResult('sourceAddOrEdit', ({ item, index, type }) => {
    if (index === undefined) return;
    replace(type === 1 ? 1 : 2, index, { ...item, addressAlias: item.name ?? '' });
  });
  useDeviceResult('setAddress', ({ address, type, index }) => {
    if (index === undefined || !address) return;
    replace(type === 1 ? 1 : 2, index, { ...address, addressAlias: address.addressDetails });
  });
  useDeviceResult('getCarNumber', change);

  const places: AddressActions = {
    changeAddressVisible(type, index) {
      if (form.curVersionCode) goTo('SupplySharingSelectAddressMap', { type, index });
      else setAsked({ type, index });
    },
    addAddress: (type) => change({ [listOf(type)]: [...placesOf(type), blankAddress(type)] }),
    deleteAddress: (type, index) => change({ [listOf(type)]: placesOf(type).filter((_, other) => other !== index) }),
    // Use `set`, because `change` would look up a route line for every letter that is typed into the street field.
    onChangeIndexValue: (type, index, field, value) => set(withPlace(type, index, { [field]: value })),
    async selectTimes(type, index, field, value) {
      const time = await pickTime(value);
      if (time) set(withPlace(type, index, { [field]: time }));
    },
    onChangeOpen: (isOpenElectronicFence) => change({ isOpenElectronicFence }),
    onChangeRadius: (typed) => change({ electronicFenceRadius: _.clearNoNum(typed) }),
  };
  const changeVersion = () => change({ ...blankPlaces(), curVersionCode: !newest().curVersionCode });

  /**
   * Waits for the route line, and returns the form. `now` is the source's current state on the platform: changes by
   * others are merged into the form. Returns undefined if both the user and somebody else have changed the places.
   */
  async function whole(now?: SourceForm) {
    await waitForSearch();
    if (!now) return withUnits(newest());
    const after = rebaseOrTell(now, groups);
    if (!after) return cancelSearch();
    // The route line must belong to the places that are saved, whether these are the user's or somebody else's.
    const { selectRoadLineMap } = isSameWay(after, now) ? after : newest();
    return withUnits({ ...after, selectRoadLineMap });
  }

  return { form, whole, change, places, changeVersion, asked, setAsked, replace, retryUnits };
}

export type ReleaseForm = ReturnType<typeof useReleaseForm>;
