import dayjs from 'dayjs';
import { useState } from 'react';

import { DataModule } from '@/app/host';
import { goTo, useResult } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { useRecord, useUnits } from '@/common';
import { useRoadMatch } from '@/common/freight';

import type { AddressActions } from './parts/SourceAddressItem';
import { type AddressKind, blankAddress, blankPlaces, type SourceAddress, type SourceForm } from './sourceForm';

const listOf = (type: AddressKind) => (type === 1 ? 'installAddressList' : 'offAddressList');

const withAddress = (form: SourceForm, type: AddressKind, index: number, address: Partial<SourceAddress>) => ({
  ...form,
  [listOf(type)]: form[listOf(type)].map((one, at) => (at === index ? { ...one, ...address } : one)),
});

const isChosen = ({ provinceId }: SourceAddress) => Boolean(provinceId);
/** The first place of loading and the last one of unloading, none as long as all are blank. */
const endsOf = ({ installAddressList, offAddressList }: SourceForm) => [
  installAddressList.filter(isChosen).slice(0, 1),
  offAddressList.filter(isChosen).slice(-1),
];

/** Asks for an hour and a minute; nothing when the user leaves it. */
export const pickTime = (value: string, themeColor: string = Colors.primary4) =>
  DataModule.selectDate({
    format: 'HH:mm',
    title: '时间选择',
    themeColor,
    wrapSelectorWheel: true,
    showFocusDateInfo: 0,
    defaultTime: value || dayjs().format('HH:00'),
  });

/** What means something only together: see `changesOnto`. */
const groups = [
  ['curVersionCode', 'installAddressList', 'offAddressList', 'isOpenElectronicFence', 'electronicFenceRadius'],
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

/** What the release form holds, with all that changes its places. */
export function useReleaseForm(first: SourceForm) {
  const { units } = useUnits();
  const ton = units.find(({ name }) => name === '吨');
  const [held, setForm, newest, onto] = useRecord(() => first);
  const withUnits = (now: SourceForm) => ({
    ...now,
    weightUnit: now.weightUnit ?? ton,
    freightUnit: now.freightUnit ?? ton,
  });
  const form = withUnits(held);
  const change = (fields: Partial<SourceForm>) => setForm((now) => ({ ...now, ...fields }));
  /** The region picker is open for this place. */
  const [asked, setAsked] = useState<{ type: AddressKind; index: number }>();

  const { match, matched, chosen } = useRoadMatch(({ roadId, roadName }) =>
    change({ selectRoadLineMap: roadId ? { id: roadId, name: roadName } : undefined }),
  );
  /** Changes the places. Between other ends the source runs on another route line, without both of them on none. */
  function changePlaces(next: (now: SourceForm) => SourceForm) {
    const [[from], [to]] = endsOf(newest());
    const [loadAddress, unLoadAddress] = endsOf(setForm(next));
    if (loadAddress[0] === from && unLoadAddress[0] === to) return;
    if (from && to) change({ selectRoadLineMap: undefined });
    void match({ loadAddress, unLoadAddress });
  }

  /** Puts another place in; its hours belonged to the former one. */
  function replace(type: AddressKind, index: number, address: Omit<Partial<SourceAddress>, 'type' | 'sort'>) {
    const whole = { ...blankAddress(type), ...address, type };
    changePlaces((now) => withAddress(now, type, index, whole));
  }

  useResult('sourceAddOrEdit', ({ item, index, type }) => {
    if (index === undefined) return;
    replace(type === 1 ? 1 : 2, index, { ...item, addressAlias: item.name ?? '' });
  });
  useResult('setAddress', ({ address, type, index }) => {
    if (index === undefined || !address) return;
    replace(type === 1 ? 1 : 2, index, { ...address, addressAlias: address.addressDetails });
  });
  useResult('getCarNumber', change);

  const places: AddressActions = {
    changeAddressVisible(type, index) {
      if (form.curVersionCode) goTo('SupplySharingSelectAddressMap', { type, index });
      else setAsked({ type, index });
    },
    addAddress: (type) => setForm((now) => ({ ...now, [listOf(type)]: [...now[listOf(type)], blankAddress(type)] })),
    deleteAddress: (type, index) =>
      changePlaces((now) => ({ ...now, [listOf(type)]: now[listOf(type)].filter((_, at) => at !== index) })),
    onChangeIndexValue: (type, index, field, value) =>
      setForm((now) => withAddress(now, type, index, { [field]: value })),
    async selectTimes(type, index, field, value) {
      const time = await pickTime(value);
      if (time) setForm((now) => withAddress(now, type, index, { [field]: time }));
    },
    onChangeOpen: (isOpenElectronicFence) => change({ isOpenElectronicFence }),
    onChangeRadius: (electronicFenceRadius) => change({ electronicFenceRadius }),
  };
  const changeVersion = () =>
    changePlaces((now) => ({ ...now, ...blankPlaces(), curVersionCode: !now.curVersionCode }));

  /**
   * The form with the route line of its newest places. Of a source that others may have changed too, `now` is the present
   * state.
   */
  async function whole(now?: SourceForm) {
    await matched();
    return withUnits(now ? onto(now, groups) : newest());
  }

  /** What the user fills in himself. */
  function fill(fields: Partial<SourceForm>) {
    if ('selectRoadLineMap' in fields) chosen();
    change(fields);
  }

  return { form, whole, setForm, change: fill, places, changeVersion, asked, setAsked, replace };
}

export type ReleaseForm = ReturnType<typeof useReleaseForm>;
