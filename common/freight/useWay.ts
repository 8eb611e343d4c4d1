import { useState } from 'react';

import { changesSince } from '../data/changesOnto';
import { isSame } from '../data/isSame';
import { tellInBox } from '../data/refusal';
import { useRecord } from '../data/useRecord';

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

/** Whether a place reads the same, though the platform has given it ids, or rounded its point of the map. */
const isSamePlace = (one: FreightAddress, other?: FreightAddress) =>
  texts.every((field) => textOf(one[field]) === textOf(other?.[field])) &&
  (['lat', 'lgt'] as const).every((field) => Math.abs(Number(one[field] || 0) - Number(other?.[field] || 0)) < 0.0001);

type Way<Fields> = {
  /** The lists of places. */
  places: readonly (keyof Fields)[];
  /** What belongs to these places, such as route line and miles. */
  others: readonly (keyof Fields)[];
};

/**
 * `useRecord` for a form with places. Where somebody else has changed them too since it was opened, `onto` gives nothing:
 * the user is told, the form has places, line and miles as they are by now, and keeps the rest of his changes.
 */
export function useWay<Fields extends object>(start: () => Fields, { places, others }: Way<Fields>) {
  const [record, change, newest] = useRecord(start);
  /** What he has sent may have arrived without an answer, and is nobody else's change. */
  const [known] = useState(() => ({ changes: changesSince(record), forms: [record] }));
  const placesOf = (form: Fields) => places.map((field) => form[field] as FreightAddress[]);
  const regionsOf = (form: Fields) => placesOf(form).map((list) => list.map(regionOf));
  const areSamePlaces = (one: Fields, other: Fields) =>
    placesOf(one).every((list, kind) => {
      const second = placesOf(other)[kind];
      return list.length === second.length && list.every((place, index) => isSamePlace(place, second[index]));
    });

  function onto(now: Fields, groups?: readonly (readonly (keyof Fields)[])[]) {
    const whole = known.changes(now, newest(), groups);
    const isMine = (fields: readonly (keyof Fields)[]) => fields.some((field) => !isSame(whole[field], now[field]));
    const isMoved = !known.forms.some((form) => isSame(regionsOf(form), regionsOf(now)));
    const isTheirs = !known.forms.some((form) => areSamePlaces(form, now));
    if ((isTheirs && isMine(places)) || (isMoved && isMine(others))) {
      change(() => ({ ...whole, ...Object.fromEntries([...places, ...others].map((field) => [field, now[field]])) }));
      known.changes = changesSince(now);
      known.forms = [now];
      // A notice would not keep a second tap from sending what nobody has read.
      tellInBox('装卸信息已被他人修改，现显示最新内容，请核对后再提交', { isClickBg: false });
      return undefined;
    }
    known.forms.push(newest());
    return whole;
  }
  return [record, change, newest, onto] as const;
}
