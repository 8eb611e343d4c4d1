/*
 * Renders one card per place, the places of kind 1 before those of kind 2. It holds no receipts
 * itself: edits and new photos both go to the parent as functions that compute the next receipts
 * from the previous ones.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import type { AddressKind } from '@/business/freight';
import { isCargoSourceReport } from '@/business/receipt';
import { useWatermarkPhotos } from '@/common';

import { getPointsField, type PhotoTarget, type ReviewDetail, withPhotos, withPoint } from './review';
import { type ReviewMode, ReviewTickCard } from './ReviewTickCard';

type ReviewPointsProps = {
  detail: ReviewDetail;
  mode: ReviewMode;
  /** Called with a function that changes the latest receipts. */
  onChange: (change: (detail: ReviewDetail) => ReviewDetail) => void;
};

/** All loading and unloading places of a waybill with their reports. */
export function ReviewPoints({ detail, mode, onChange }: ReviewPointsProps) {
  // The target is registered just before photos are added and comes back with their ids, which
  // tells `withPhotos` where they belong. By then the receipts may have changed, so the latest
  // ones are updated.
  const { expectPhotos } = useWatermarkPhotos<PhotoTarget>((ids, target) =>
    onChange((previous) => withPhotos(previous, target, ids)),
  );
  // `index` counts within the list of one kind, so a place is identified by both together. A place
  // without an id gets a key such as '2-0' from them.
  const renderCards = (kind: AddressKind) =>
    detail[getPointsField(kind)].map((point, index) => (
      <ReviewTickCard
        key={point.id ?? `${kind}-${index}`}
        point={point}
        kind={kind}
        index={index}
        mode={mode}
        isWeighing={detail.isWeighing}
        showsVouchers={isCargoSourceReport(detail)}
        onChange={(change) => onChange((previous) => withPoint(previous, kind, index, change))}
        onBeforeAddPhotos={(itemIndex) => expectPhotos({ kind, index, itemIndex })}
      />
    ));
  return (
    <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.cards}>
      {renderCards(1)}
      {renderCards(2)}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ cards: { paddingBottom: px2dp(40) } });
