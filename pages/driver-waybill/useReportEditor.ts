import { useState } from 'react';

import { api } from '@/app/api';
import { showMessageBox } from '@/app/navigation';
import { requireData } from '@/app/request';
import {
  type AnnexItem,
  itemTypeOf,
  mergeFileIds,
  placeTypeOf,
  type ReceiptCardData,
  type ReceiptRecord,
} from '@/business/receipt';
import { isByRoadAndRail } from '@/business/waybill';
import { useWatermarkPhotos } from '@/common';

/** Identifies a card by the index of its report in the form and by its own index in that report. */
export type CardPosition = { reportIndex: number; cardIndex: number };
/** Identifies what the camera's photos belong to: an item of the card or, without `itemIndex`, the card itself. */
type PhotoTarget = CardPosition & { itemIndex?: number };
type CardUpdater = (card: ReceiptCardData) => ReceiptCardData;

/** Returns the cards of a report. A report that is still empty has one empty card. */
export const cardsOf = ({ details, boxNo }: ReceiptRecord): ReceiptCardData[] =>
  details?.length ? details : [boxNo ? { boxNo } : {}];

/**
 * Whether the app reads the container number from the photo: only for 提箱 and 接箱 reports in combined road and rail
 * transport.
 */
const shouldReadContainerNumber = (report: ReceiptRecord) =>
  isByRoadAndRail(report) && placeTypeOf(report).needsContainerNumber;

function withAddedFiles(card: ReceiptCardData, itemIndex: number, newFileIds: readonly string[]): ReceiptCardData {
  const items = card.annexBusinessRelationList?.map((item, i) =>
    i === itemIndex ? { ...item, fileUrl: mergeFileIds(item.fileUrl, newFileIds) } : item,
  );
  return { ...card, annexBusinessRelationList: items };
}

type ReportsSetter = (update: (previous: ReceiptRecord[]) => ReceiptRecord[]) => unknown;

/** Holds the reports of a form while the user fills them in, and adds the photos from the watermark camera. */
export const useReportEditor = (createReports: () => ReceiptRecord[]) =>
  useControlledReportEditor(...useState(createReports));

/** Like `useReportEditor`, for a form that holds the reports itself. */
export function useControlledReportEditor(reports: ReceiptRecord[], setReports: ReportsSetter) {
  /** Container numbers that the user has typed. */
  const [typedNumbers] = useState(() => new Set<ReceiptCardData['boxNo']>());

  const changeCards = (reportIndex: number, change: (cards: ReceiptCardData[]) => ReceiptCardData[]) =>
    setReports((previous) =>
      previous.map((report, i) => (i === reportIndex ? { ...report, details: change(cardsOf(report)) } : report)),
    );
  function changeCard({ reportIndex, cardIndex }: CardPosition, change: CardUpdater) {
    const { weightUnit } = reports[reportIndex];
    const updateCard = (previousCard: ReceiptCardData) => ({
      ...change(previousCard),
      ...(weightUnit && { weightUnit }),
    });
    changeCards(reportIndex, (cards) => cards.map((other, i) => (i === cardIndex ? updateCard(other) : other)));
  }

  /** Reads the container number from a photo. Keeps a number that is typed in the meantime. */
  async function readContainerNumber(reportIndex: number, fileUrl: string, previousNumber: ReceiptCardData['boxNo']) {
    const reply = await requireData(api.supply.boxNumIdentify({ fileId: fileUrl }));
    if (!reply.success) return showMessageBox({ title: '温馨提醒', text: reply.msg, okText: '我知道了' });
    // Find the card by its photo, because the card may have moved in the meantime.
    changeCards(reportIndex, (cards) =>
      cards.map((card) =>
        card.fileUrl === fileUrl && (!card.boxNo || card.boxNo === previousNumber)
          ? { ...card, boxNo: reply.data }
          : card,
      ),
    );
  }
  function setPictures(position: CardPosition, fileUrl: string) {
    const shouldReadNumber = shouldReadContainerNumber(reports[position.reportIndex]);
    // Removing a photo also removes the number that was read from it, because the next photo may show another
    // container, and its number may be unreadable.
    const shouldClearNumber = ({ boxNo }: ReceiptCardData) => shouldReadNumber && !fileUrl && !typedNumbers.has(boxNo);
    changeCard(position, (card) => ({ ...card, fileUrl, ...(shouldClearNumber(card) && { boxNo: '' }) }));
    if (shouldReadNumber && fileUrl)
      void readContainerNumber(
        position.reportIndex,
        fileUrl,
        cardsOf(reports[position.reportIndex])[position.cardIndex].boxNo,
      );
  }

  const { expectPhotos } = useWatermarkPhotos<PhotoTarget>((newFileIds, { itemIndex, ...position }) => {
    const card = reports[position.reportIndex] && cardsOf(reports[position.reportIndex])[position.cardIndex];
    if (!card) return;
    if (itemIndex === undefined) setPictures(position, mergeFileIds(card.fileUrl, newFileIds));
    else changeCard(position, (previousCard) => withAddedFiles(previousCard, itemIndex, newFileIds));
  });

  /** Sets the items that the platform requires now, and keeps the files that were added before. */
  function setItems(position: CardPosition, items: readonly AnnexItem[]) {
    changeCard(position, ({ annexBusinessRelationList: previousItems, ...card }) => {
      const withPreviousFiles = (item: AnnexItem): AnnexItem => {
        const previousItem = previousItems?.find(
          (other) => other.itemName === item.itemName && itemTypeOf(other) === itemTypeOf(item),
        );
        // Keep the phone's own copies, because only those can be shown without a network.
        return { ...item, fileUrl: previousItem?.fileUrl ?? item.fileUrl, localPaths: previousItem?.localPaths };
      };
      return { ...card, annexBusinessRelationList: items.map(withPreviousFiles) };
    });
  }

  return {
    reports,
    expectPhotos,
    setPictures,
    setItems,
    change(position: CardPosition, fields: ReceiptCardData) {
      typedNumbers.add(fields.boxNo);
      changeCard(position, (card) => ({ ...card, ...fields }));
    },
    removeCard: ({ reportIndex, cardIndex }: CardPosition) =>
      changeCards(reportIndex, (cards) => cards.filter((_, i) => i !== cardIndex)),
  };
}

export type ReportEditor = ReturnType<typeof useControlledReportEditor>;
