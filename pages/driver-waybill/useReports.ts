import { useState } from 'react';

import { api } from '@/app/api';
import { messageBox } from '@/app/navigation';
import { requireData } from '@/app/request';
import {
  addFiles,
  type AnnexItem,
  itemTypeOf,
  placeTypeOf,
  type ReceiptCard,
  type ReceiptRecord,
} from '@/business/receipt';
import { isByRail } from '@/business/waybill';
import { useWatermarkPhotos } from '@/common';

/** Identifies a card by the index of its report in the form and by its own index in that report. */
export type CardPlace = { report: number; card: number };
/** Identifies what the camera's photos belong to: an item of the card or, without `item`, the card itself. */
type PhotoPlace = CardPlace & { item?: number };
type CardChange = (card: ReceiptCard) => ReceiptCard;

/** Returns the cards of a report. A report that is still empty has one empty card. */
export const cardsOf = ({ details, boxNo }: ReceiptRecord): ReceiptCard[] =>
  details?.length ? details : [boxNo ? { boxNo } : {}];

/**
 * Whether the app reads the container number from the photo: only for 提箱 and 接箱 reports in combined road and rail
 * transport.
 */
const showsNumber = (report: ReceiptRecord) => isByRail(report) && placeTypeOf(report).needsContainerNumber;

function withItemFiles(card: ReceiptCard, position: number, added: readonly string[]): ReceiptCard {
  const items = card.annexBusinessRelationList?.map((item, i) =>
    i === position ? { ...item, fileUrl: addFiles(item.fileUrl, added) } : item,
  );
  return { ...card, annexBusinessRelationList: items };
}

type Change = (next: (now: ReceiptRecord[]) => ReceiptRecord[]) => unknown;

/** Holds the reports of a form while the user fills them in, and adds the photos from the watermark camera. */
export const useReports = (first: () => ReceiptRecord[]) => useReportChanges(...useState(first));

/** Like `useReports`, for a form that holds the reports itself. */
export function useReportChanges(reports: ReceiptRecord[], setReports: Change) {
  /** Container numbers that the user has typed. */
  const [typed] = useState(() => new Set<ReceiptCard['boxNo']>());

  const changeCards = (report: number, change: (cards: ReceiptCard[]) => ReceiptCard[]) =>
    setReports((previous) =>
      previous.map((receiptRecord, i) =>
        i === report ? { ...receiptRecord, details: change(cardsOf(receiptRecord)) } : receiptRecord,
      ),
    );
  function changeCard({ report, card }: CardPlace, change: CardChange) {
    const { weightUnit } = reports[report];
    const changed = (one: ReceiptCard) => ({ ...change(one), ...(weightUnit && { weightUnit }) });
    changeCards(report, (cards) => cards.map((other, i) => (i === card ? changed(other) : other)));
  }

  /** Reads the container number from a photo. Keeps a number that is typed in the meantime. */
  async function readNumber(report: number, fileUrl: string, before: ReceiptCard['boxNo']) {
    const reply = await requireData(api.supply.boxNumIdentify<string>({ fileId: fileUrl }));
    if (!reply.success) return messageBox({ title: '温馨提醒', text: reply.msg, okText: '我知道了' });
    // Find the card by its photo, because the card may have moved in the meantime.
    changeCards(report, (cards) =>
      cards.map((card) =>
        card.fileUrl === fileUrl && (!card.boxNo || card.boxNo === before) ? { ...card, boxNo: reply.data } : card,
      ),
    );
  }
  function setPictures(place: CardPlace, fileUrl: string) {
    const isRead = showsNumber(reports[place.report]);
    // Removing a photo also removes the number that was read from it, because the next photo may show another
    // container, and its number may be unreadable.
    const goes = ({ boxNo }: ReceiptCard) => isRead && !fileUrl && !typed.has(boxNo);
    changeCard(place, (card) => ({ ...card, fileUrl, ...(goes(card) && { boxNo: '' }) }));
    if (isRead && fileUrl) void readNumber(place.report, fileUrl, cardsOf(reports[place.report])[place.card].boxNo);
  }

  const { expectPhotos } = useWatermarkPhotos<PhotoPlace>((added, { item, ...place }) => {
    const card = reports[place.report] && cardsOf(reports[place.report])[place.card];
    if (!card) return;
    if (item === undefined) setPictures(place, addFiles(card.fileUrl, added));
    else changeCard(place, (one) => withItemFiles(one, item, added));
  });

  /** Sets the items that the platform requires now, and keeps the files that were added before. */
  function setItems(place: CardPlace, items: readonly AnnexItem[]) {
    changeCard(place, ({ annexBusinessRelationList: former, ...card }) => {
      const withKnown = (item: AnnexItem) => {
        const known = former?.find(
          (annexItem) => annexItem.itemName === item.itemName && itemTypeOf(annexItem) === itemTypeOf(item),
        );
        // Keep the phone's own copies, because only those can be shown without a network.
        return { ...item, fileUrl: known?.fileUrl ?? item.fileUrl, localPaths: known?.localPaths };
      };
      return { ...card, annexBusinessRelationList: items.map(withKnown) };
    });
  }

  return {
    reports,
    expectPhotos,
    setPictures,
    setItems,
    change(place: CardPlace, fields: ReceiptCard) {
      typed.add(fields.boxNo);
      changeCard(place, (card) => ({ ...card, ...fields }));
    },
    removeCard: ({ report, card }: CardPlace) => changeCards(report, (cards) => cards.filter((_, i) => i !== card)),
  };
}

export type Reports = ReturnType<typeof useReportChanges>;
