/*
 * Builds the form for a single report out of the shared receipt fields. `ReportCard` finds the
 * report by its position, chooses between container fields and ordinary fields, and repeats the
 * chosen component for each card of the report. Nothing is stored here: a field sends its new
 * value to `reports` together with the report and card index, and shows what the next render reads
 * from there.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import {
  AnnexFields,
  FieldTitle,
  hasVouchers,
  NumberField,
  PlaceHeader,
  placeTypeOf,
  type ReceiptRecord,
  VoucherField,
  WeightFields,
} from '@/business/receipt';
import { reportOfType } from '@/business/waybill';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type CardPlace, cardsOf, type Reports } from '../useReports';

import { ContainerFields } from './ContainerFields';

export type ReportCardProps = {
  reports: Reports;
  /** Index of the report in the form. */
  position: number;
  /** Whether the card corrects a report that was sent before. */
  isChange?: boolean;
};

/**
 * `hitSlop` extends the touch area by 12 on each side, so a tap just beside the small icon and
 * text still counts.
 */
const RemoveButton = ({ onPress }: { onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" hitSlop={12} onPress={onPress} style={styles.remove}>
    <Picture name="iconDeleteGray" size={px2dp(28)} />
    <Text style={styles.removeText}>删除</Text>
  </Touchable>
);

/**
 * New reports ask for the mileage if the platform requires it. Corrected reports ask for it once, on their last card.
 */
const asksMileage = (report: ReceiptRecord, isChange: boolean, isLast: boolean) =>
  !hasVouchers(report) && (isChange ? isLast : report.isMileage === 1);

/**
 * `place` must point to an existing report and card, because both are read without a fallback.
 */
function Fields({ reports, place, isChange = false }: Omit<ReportCardProps, 'position'> & { place: CardPlace }) {
  const report = reports.reports[place.report];
  const cards = cardsOf(report);
  const card = cards[place.card];
  // A report type without a known kind gets an empty label instead of an error.
  const mileageName = reportOfType(report.type)?.mileageLabel ?? '';
  // Ties edits to this card, so the fields below pass just the values that changed, such as `{
  // mileage }`.
  const change = (fields: Parameters<typeof reports.change>[1]) => reports.change(place, fields);

  // Before photos are added, `expectPhotos` is told where they belong: the card, and for annexes
  // also the item in it. The delete button needs a correction and a card index above 0, so the
  // first card can't be removed. For a corrected report without vouchers that has three cards, the
  // mileage is asked for on card index 2 alone.
  return (
    <>
      {hasVouchers(report) ? (
        <VoucherField
          fileUrl={card.fileUrl}
          required={report.needReceipt === 1}
          onBeforePhotos={() => reports.expectPhotos(place)}
          onChange={(fileUrl) => reports.setPictures(place, fileUrl)}
          action={isChange && place.card > 0 ? <RemoveButton onPress={() => reports.removeCard(place)} /> : null}
        />
      ) : (
        <AnnexFields
          items={card.annexBusinessRelationList}
          onBeforePhotos={(item) => reports.expectPhotos({ ...place, item })}
          onChange={(annexBusinessRelationList) => change({ annexBusinessRelationList })}
        />
      )}
      <WeightFields card={card} guide={report} onChange={change} showsHints={!isChange} />
      {asksMileage(report, isChange, place.card === cards.length - 1) ? (
        <View>
          <FieldTitle title={mileageName} />
          <NumberField
            accessibilityLabel={mileageName}
            value={card.mileage}
            onChange={(mileage) => change({ mileage })}
            placeholder="非必填"
            maxLength={8}
            unit="km"
          />
        </View>
      ) : null}
    </>
  );
}

/** The form for one loading, unloading or container report. */
export function ReportCard({ position, ...props }: ReportCardProps) {
  const report = props.reports.reports[position];
  const { type, addr } = report;
  // Both components get the same props, so a change to what `Fields` receives also affects
  // `ContainerFields`.
  const CardFields = placeTypeOf(report).isContainer ? ContainerFields : Fields;
  // Cards are keyed by index. After one is removed, the next card takes over its component, so a
  // value has to come from the report and not from state inside a field.
  return (
    <View style={styles.card}>
      <PlaceHeader type={type} address={addr} />
      {cardsOf(report).map((_, card) => (
        <View key={card} style={styles.fields}>
          <CardFields {...props} place={{ report: position, card }} />
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: px2dp(24), borderRadius: px2dp(16), backgroundColor: Colors.fill1 },
  fields: {
    gap: px2dp(24),
    paddingVertical: px2dp(24),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: Colors.border1,
  },
  remove: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  removeText: { fontSize: px2dp(26), color: Colors.text3 },
});
