/*
 * Shows the input fields of one report, with a block for each of its cards. The report's place
 * type decides which component fills the blocks, and whether it is a cargo source report decides
 * between vouchers and annexes. All values are read from `editor` and all edits go back to it with
 * a position made of report index and card index, so this code has no state that could differ from
 * what is submitted.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import {
  AnnexFields,
  FieldTitle,
  isCargoSourceReport,
  NumberField,
  PlaceHeader,
  placeTypeOf,
  type ReceiptRecord,
  VoucherField,
  WeightFields,
} from '@/business/receipt';
import { reportKindOfType } from '@/business/waybill';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { type CardPosition, cardsOf, type ReportEditor } from '../useReportEditor';

import { ContainerFields } from './ContainerFields';

export type WaybillReportSectionProps = {
  editor: ReportEditor;
  /** Index of the report in the form. */
  reportIndex: number;
  /** Whether the user corrects a report that was sent before. */
  isCorrection?: boolean;
};

/**
 * The button doesn't ask for confirmation: a tap calls `onPress` directly, and here that removes
 * the card.
 */
const RemoveButton = ({ onPress }: { onPress: () => unknown }) => (
  <Touchable accessibilityRole="button" hitSlop={12} onPress={onPress} style={styles.removeButton}>
    <Picture name="iconDeleteGray" size={px2dp(28)} />
    <Text style={styles.removeText}>删除</Text>
  </Touchable>
);

/**
 * New reports ask for the mileage if the platform requires it. Corrected reports ask for it once, on their last card.
 */
const asksForMileage = (report: ReceiptRecord, isCorrection: boolean, isLast: boolean) =>
  !isCargoSourceReport(report) && (isCorrection ? isLast : report.isMileage === 1);

/**
 * Expects a position that exists in `editor`, since the report and the card are used without a
 * check.
 */
function CargoFields({
  editor,
  position,
  isCorrection = false,
}: Omit<WaybillReportSectionProps, 'reportIndex'> & { position: CardPosition }) {
  const report = editor.reports[position.reportIndex];
  const cards = cardsOf(report);
  const card = cards[position.cardIndex];
  // If the report's type is unknown, the mileage field is still shown where it applies, but with
  // an empty title.
  const mileageLabel = reportKindOfType(report.type)?.mileageLabel ?? '';
  // Takes its parameter type from `editor.change`, so the fields accepted here follow the editor's
  // own definition.
  const change = (fields: Parameters<typeof editor.change>[1]) => editor.change(position, fields);

  // `expectPhotos` runs before photos are added, because the editor has to know which card they
  // are for; annexes add `itemIndex`, as one card can have several items. In a correction with
  // cards 0 and 1, only card 1 can be deleted, which leaves at least one card. If that report
  // isn't a cargo source report, it has no delete buttons, and card 1 asks for the mileage.
  return (
    <>
      {isCargoSourceReport(report) ? (
        <VoucherField
          fileUrl={card.fileUrl}
          required={report.needReceipt === 1}
          onBeforeAddPhotos={() => editor.expectPhotos(position)}
          onChange={(fileUrl) => editor.setPictures(position, fileUrl)}
          action={
            isCorrection && position.cardIndex > 0 ? <RemoveButton onPress={() => editor.removeCard(position)} /> : null
          }
        />
      ) : (
        <AnnexFields
          items={card.annexBusinessRelationList}
          onBeforeAddPhotos={(itemIndex) => editor.expectPhotos({ ...position, itemIndex })}
          onChange={(annexBusinessRelationList) => change({ annexBusinessRelationList })}
        />
      )}
      <WeightFields card={card} requirements={report} onChange={change} showsHints={!isCorrection} />
      {asksForMileage(report, isCorrection, position.cardIndex === cards.length - 1) ? (
        <View>
          <FieldTitle title={mileageLabel} />
          <NumberField
            accessibilityLabel={mileageLabel}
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
export function WaybillReportSection({ reportIndex, ...props }: WaybillReportSectionProps) {
  const report = props.editor.reports[reportIndex];
  const { type, addr } = report;
  // The chosen component is rendered once per card with identical props, so both components must
  // understand the same `position`.
  const CardFields = placeTypeOf(report).hasContainer ? ContainerFields : CargoFields;
  // The index serves as key because the position is also how the editor finds a card. When a card
  // is deleted, the blocks after it move up and show the values of their new position.
  return (
    <View style={styles.card}>
      <PlaceHeader type={type} address={addr} />
      {cardsOf(report).map((_, cardIndex) => (
        <View key={cardIndex} style={styles.fields}>
          <CardFields {...props} position={{ reportIndex, cardIndex }} />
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
  removeButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  removeText: { fontSize: px2dp(26), color: Colors.text3 },
});
