import { useState } from 'react';

import { api } from '@/app/api';
import { messageBox } from '@/app/navigation';
import { requireData } from '@/app/request';
import { type AnnexItem, kindOf, pointOf, type ReceiptCard, type ReceiptRecord, withFiles } from '@/business/receipt';
import { isByRail } from '@/business/waybill';
import { usePickedPhotos } from '@/common';

/** One card of a report, by its place among the reports of the form. */
export type CardPlace = { report: number; card: number };
/** Where the camera's photos go: to an item of the card or, without one, to the card's own pictures. */
type PhotoPlace = CardPlace & { item?: number };
type CardChange = (card: ReceiptCard) => ReceiptCard;

/** A report that nothing was written into yet has one empty card. */
export const cardsOf = ({ details, boxNo }: ReceiptRecord): ReceiptCard[] =>
  details?.length ? details : [boxNo ? { boxNo } : {}];

/** Containers that change between rail and road are known by the number on their picture. */
const showsNumber = (report: ReceiptRecord) => isByRail(report) && pointOf(report).hasNumber;

function withItemFiles(card: ReceiptCard, position: number, added: readonly string[]): ReceiptCard {
  const items = card.annexBusinessRelationList?.map((item, i) =>
    i === position ? { ...item, fileUrl: withFiles(item.fileUrl, added) } : item,
  );
  return { ...card, annexBusinessRelationList: items };
}

type Change = (next: (now: ReceiptRecord[]) => ReceiptRecord[]) => unknown;

/** The reports of a form while the driver fills them in, photos of the watermark camera included. */
export const useReports = (first: () => ReceiptRecord[]) => useReportChanges(...useState(first));

/** The same for reports that the form keeps itself. */
export function useReportChanges(reports: ReceiptRecord[], setReports: Change) {
  /** Container numbers that the driver has typed himself. */
  const [typed] = useState(() => new Set<ReceiptCard['boxNo']>());

  const changeCards = (report: number, change: (cards: ReceiptCard[]) => ReceiptCard[]) =>
    setReports((all) => all.map((one, i) => (i === report ? { ...one, details: change(cardsOf(one)) } : one)));
  function changeCard({ report, card }: CardPlace, change: CardChange) {
    const { weightUnit } = reports[report];
    const changed = (one: ReceiptCard) => ({ ...change(one), ...(weightUnit && { weightUnit }) });
    changeCards(report, (cards) => cards.map((one, i) => (i === card ? changed(one) : one)));
  }

  /** The number goes to the card that still has the picture, wherever that stands by then; one typed meanwhile stays. */
  async function readNumber(report: number, fileUrl: string, before: ReceiptCard['boxNo']) {
    const reply = await requireData(api.supply.boxNumIdentify<string>({ fileId: fileUrl }));
    if (!reply.success) return messageBox({ title: '温馨提醒', text: reply.msg, okText: '我知道了' });
    changeCards(report, (cards) =>
      cards.map((card) =>
        card.fileUrl === fileUrl && (!card.boxNo || card.boxNo === before) ? { ...card, boxNo: reply.data } : card,
      ),
    );
  }
  function setPictures(place: CardPlace, fileUrl: string) {
    const isRead = showsNumber(reports[place.report]);
    // A number goes with the photo that shows it: the next one may be of another container, and unreadable.
    const goes = ({ boxNo }: ReceiptCard) => isRead && !fileUrl && !typed.has(boxNo);
    changeCard(place, (card) => ({ ...card, fileUrl, ...(goes(card) && { boxNo: '' }) }));
    if (isRead && fileUrl) void readNumber(place.report, fileUrl, cardsOf(reports[place.report])[place.card].boxNo);
  }

  const { arm } = usePickedPhotos<PhotoPlace>((added, { item, ...place }) => {
    const card = reports[place.report] && cardsOf(reports[place.report])[place.card];
    if (!card) return;
    if (item === undefined) setPictures(place, withFiles(card.fileUrl, added));
    else changeCard(place, (one) => withItemFiles(one, item, added));
  });

  /** What the platform wants to see now, with the files that were added before. */
  function setItems(place: CardPlace, items: readonly AnnexItem[]) {
    changeCard(place, ({ annexBusinessRelationList: former, ...card }) => {
      const withKnown = (item: AnnexItem) => {
        const known = former?.find((one) => one.itemName === item.itemName && kindOf(one) === kindOf(item));
        // Without a network the phone's own copies are all that there is to see.
        return { ...item, fileUrl: known?.fileUrl ?? item.fileUrl, localPaths: known?.localPaths };
      };
      return { ...card, annexBusinessRelationList: items.map(withKnown) };
    });
  }

  return {
    reports,
    arm,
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
