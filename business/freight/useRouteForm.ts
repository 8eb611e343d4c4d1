import { useState } from 'react';

import { createChangeMerger, showAlert, useFormRecord } from '@/common';
import { isSame } from '@/common/data/isSame';

import { type FreightAddress, regionOf } from './addresses';

const texts = [
  'province',
  'city',
  'district',
  'addressDetails',
  'addressAlias',
  'linkMan',
  'linkMobile',
  'loadingStartTime',
  'loadingEndTime',
  'operation',
] as const;
const textOf = (value: unknown) => String(value ?? '').trim();

const isApart = (one: unknown, other: unknown) => Math.abs(Number(one || 0) - Number(other || 0)) >= 0.0001;

/** Whether two places are the same, apart from ids that the platform has added and coordinates that it has rounded. */
const isSamePlace = (one: FreightAddress, other: FreightAddress) =>
  texts.every((field) => textOf(one[field]) === textOf(other[field])) &&
  !isApart(one.lat, other.lat) &&
  !isApart(one.lgt, other.lgt);

type RouteFields<Fields> = {
  /** The fields that contain the lists of places. */
  placeFields: readonly (keyof Fields)[];
  /** The fields that depend on these places, such as route line and mileage. */
  dependentFields: readonly (keyof Fields)[];
};

/** Whether `whole` conflicts with another user's change to the places. */
function undoesPlaces<Fields extends object>(
  /** The platform's current record, with this user's changes. */
  whole: Fields,
  /** The platform's current record. */
  now: Fields,
  /** The versions of the record that this user has loaded or sent. */
  known: readonly Fields[],
  { placeFields, dependentFields }: RouteFields<Fields>,
) {
  const isMine = (fields: readonly (keyof Fields)[]) => fields.some((field) => !isSame(whole[field], now[field]));
  const isKnown = (isSameEnd: (one: FreightAddress[], other: FreightAddress[]) => boolean) =>
    known.some((form) =>
      placeFields.every((field) => isSameEnd(form[field] as FreightAddress[], now[field] as FreightAddress[])),
    );
  // If none of the `known` versions has the current places, another user has changed them.
  const arePlacesKnown = isKnown(
    (one, other) => one.length === other.length && one.every((place, index) => isSamePlace(place, other[index])),
  );
  const isWayKnown = isKnown((one, other) => isSame(one.map(regionOf), other.map(regionOf)));
  return (!arePlacesKnown && isMine(placeFields)) || (!isWayKnown && isMine(dependentFields));
}

/**
 * `useFormRecord` for a form with places. `rebaseOrTell` works like `rebase`, unless the user's changes conflict with
 * places that somebody else has changed. The form then shows these places, and `rebaseOrTell` tells the user and
 * returns undefined.
 */
export function useRouteForm<Fields extends object>(start: () => Fields, way: RouteFields<Fields>) {
  const [record, change, newest] = useFormRecord(start);
  /**
   * Data that this user has sent may have been saved even if no reply arrived, so it doesn't count as another user's
   * change.
   */
  const [known] = useState(() => ({ changes: createChangeMerger(record), forms: [record] }));

  function rebaseOrTell(now: Fields, groups?: readonly (readonly (keyof Fields)[])[]) {
    const whole = known.changes(now, newest(), groups);
    if (!undoesPlaces(whole, now, known.forms, way)) {
      known.forms.push(newest());
      return whole;
    }
    const theirs = [...way.placeFields, ...way.dependentFields].map((field) => [field, now[field]]);
    change(() => ({ ...whole, ...Object.fromEntries(theirs) }));
    known.changes = createChangeMerger(now);
    known.forms = [now];
    // A toast would not prevent a second tap from sending data that the user has not read.
    showAlert('装卸信息已被他人修改，现显示最新内容，请核对后再提交', { isClickBg: false });
    return undefined;
  }
  return [record, change, newest, rebaseOrTell] as const;
}
