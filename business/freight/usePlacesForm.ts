import { useState } from 'react';

import { createChangeMerger, showAlert, useFormRecord } from '@/common';
import { isSame } from '@/common/data/isSame';

import { type FreightAddress, regionOf } from './addresses';

const comparedFields = [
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
const toText = (value: unknown) => String(value ?? '').trim();

const areCoordinatesDifferent = (a: unknown, b: unknown) => Math.abs(Number(a || 0) - Number(b || 0)) >= 0.0001;

/** Whether two places are the same, apart from ids that the platform has added and coordinates that it has rounded. */
const hasSameAddressFields = (a: FreightAddress, b: FreightAddress) =>
  comparedFields.every((field) => toText(a[field]) === toText(b[field])) &&
  !areCoordinatesDifferent(a.lat, b.lat) &&
  !areCoordinatesDifferent(a.lgt, b.lgt);

type RouteFieldNames<Fields> = {
  /** The fields that contain the lists of places. */
  placeFields: readonly (keyof Fields)[];
  /** The fields that depend on these places, such as route line and mileage. */
  dependentFields: readonly (keyof Fields)[];
};

/** Whether `mergedRecord` conflicts with another user's change to the places. */
function hasPlaceConflict<Fields extends object>(
  /** The platform's current record, with this user's changes. */
  mergedRecord: Fields,
  /** The platform's current record. */
  currentRecord: Fields,
  /** The versions of the record that this user has loaded or sent. */
  knownVersions: readonly Fields[],
  { placeFields, dependentFields }: RouteFieldNames<Fields>,
) {
  const hasOwnChange = (fields: readonly (keyof Fields)[]) =>
    fields.some((field) => !isSame(mergedRecord[field], currentRecord[field]));
  const matchesKnownVersion = (areSamePlaces: (a: FreightAddress[], b: FreightAddress[]) => boolean) =>
    knownVersions.some((version) =>
      placeFields.every((field) =>
        areSamePlaces(version[field] as FreightAddress[], currentRecord[field] as FreightAddress[]),
      ),
    );
  // If no known version has the current places, another user has changed them.
  const arePlacesKnown = matchesKnownVersion(
    (places, otherPlaces) =>
      places.length === otherPlaces.length &&
      places.every((place, index) => hasSameAddressFields(place, otherPlaces[index])),
  );
  const areRegionsKnown = matchesKnownVersion((places, otherPlaces) =>
    isSame(places.map(regionOf), otherPlaces.map(regionOf)),
  );
  return (!arePlacesKnown && hasOwnChange(placeFields)) || (!areRegionsKnown && hasOwnChange(dependentFields));
}

/**
 * `useFormRecord` for a form with places. `rebaseOrShowConflict` works like `rebase`, unless the user's changes
 * conflict with places that somebody else has changed. The form then shows these places, and `rebaseOrShowConflict`
 * shows a message and returns undefined.
 */
export function usePlacesForm<Fields extends object>(
  createInitialRecord: () => Fields,
  routeFields: RouteFieldNames<Fields>,
) {
  const [record, change, getLatest] = useFormRecord(createInitialRecord);
  /**
   * Data that this user has sent may have been saved even if no reply arrived, so it doesn't count as another user's
   * change.
   */
  const [history] = useState(() => ({ mergeChanges: createChangeMerger(record), versions: [record] }));

  function rebaseOrShowConflict(currentRecord: Fields, dependentFieldGroups?: readonly (readonly (keyof Fields)[])[]) {
    const mergedRecord = history.mergeChanges(currentRecord, getLatest(), dependentFieldGroups);
    if (!hasPlaceConflict(mergedRecord, currentRecord, history.versions, routeFields)) {
      history.versions.push(getLatest());
      return mergedRecord;
    }
    const currentEntries = [...routeFields.placeFields, ...routeFields.dependentFields].map((field) => [
      field,
      currentRecord[field],
    ]);
    change(() => ({ ...mergedRecord, ...Object.fromEntries(currentEntries) }));
    history.mergeChanges = createChangeMerger(currentRecord);
    history.versions = [currentRecord];
    // A toast would not prevent a second tap from sending data that the user has not read.
    showAlert('装卸信息已被他人修改，现显示最新内容，请核对后再提交', { isClickBg: false });
    return undefined;
  }
  return [record, change, getLatest, rebaseOrShowConflict] as const;
}
