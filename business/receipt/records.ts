import { fileIds } from '@/common';
import { type Code, codeOf } from '@/common/data/codeOf';

import { dueCodes, isFromSource, owedReports, type PointKind } from '../waybill/codes';

/** One thing that the platform wants to see with a report; the platform's other fields travel along. */
export type AnnexItem = {
  itemName?: string;
  /** Its name in messages. */
  curName?: string;
  /** See `kindOf`. The settings give codes with their names, stored reports bare codes. */
  itemType?: Code;
  /** 1 = optional, 2 = required. */
  itemProperty?: Code;
  /** File ids of good photos or films, joined by commas. */
  exampleFile?: string | null;
  /** File ids, joined by commas. */
  fileUrl?: string | null;
  /** What was typed or chosen for an item without files. */
  value?: string | null;
  unit?: string | null;
  /** Where pictures may come from: 1 or nothing both, 2 the watermark camera, anything else the album. */
  fileUploadRoad?: number | null;
  /** Its own id in the settings, and the ids that tie it to a report. */
  id?: string | number;
  itemId?: string;
  annexBusinessRelationId?: string;
  annexUploadConfigItemId?: string;
  /** Where files just picked lie on the phone, in the same order and joined by commas; the platform does not get it. */
  localPaths?: string;
  configCode?: string;
};

/** What a driver reports at one point; figures are the texts as typed. */
export type ReceiptCard = {
  /** Vouchers, or the picture of a container. */
  fileUrl?: string | null;
  roughWeight?: string | number | null;
  tarWeight?: string | number | null;
  netWeight?: string | number | null;
  mileage?: string | number | null;
  weightUnit?: string | null;
  boxNo?: string | null;
  annexBusinessRelationList?: AnnexItem[] | null;
  configCode?: string;
  createTime?: string;
  /** Which card of its report it was when a form for corrections got it; the platform does not get it. */
  place?: number;
};

/** What the platform wants to know at one point. */
export type ReceiptGuide = {
  id?: string;
  waybillType?: number;
  /** 1 = vouchers are required. */
  needReceipt?: number;
  /** 1 = weights are required, unless `isDaoduan` is 1. */
  isWeighing?: number;
  isDaoduan?: number;
  isMileage?: number;
  weightUnit?: string;
  addr?: string;
};

type Point = {
  tips: string;
  title: string;
  colors?: readonly [string, string];
  /** Containers are proved by a picture and, where they are picked up or taken over, by their number. */
  isContainer: boolean;
  hasNumber: boolean;
};
const arrival = ['#F48F25', '#EB2F2F'] as const;
const points = {
  1: { tips: '装', title: '装货地', isContainer: false, hasNumber: false },
  2: { tips: '卸', title: '卸货地', colors: arrival, isContainer: false, hasNumber: false },
  3: { tips: '提', title: '提箱地', isContainer: true, hasNumber: true },
  4: { tips: '接', title: '接箱地', isContainer: true, hasNumber: true },
  5: { tips: '回', title: '回箱地', colors: arrival, isContainer: true, hasNumber: false },
} satisfies Record<PointKind, Point>;

/** What kind of point a report is about. */
export const pointOf = ({ type }: Pick<ReceiptRecord, 'type'>): Point => points[type as PointKind] ?? points[2];

export type ReceiptRecord = ReceiptGuide & {
  /** The kind of its point, see `pointOf`. */
  type: number;
  loadingStatus?: number;
  boxNo?: string | null;
  details?: ReceiptCard[] | null;
};

/** Waybills from cargo sources are proved by vouchers, all others by the items that the platform has set up. */
export const takesVouchers: (record: Pick<ReceiptGuide, 'waybillType'>) => boolean = isFromSource;
export const needsWeights = ({ isWeighing, isDaoduan }: ReceiptGuide) => isWeighing === 1 && isDaoduan !== 1;

/** 1 pictures, 2 videos, 3 a number, 4 a text, 5 a day, 6 a day with its time. */
export const kindOf = ({ itemType }: AnnexItem) => codeOf(itemType) ?? 0;
export const isVideo = (item: AnnexItem) => kindOf(item) === 2;
export const holdsFiles = (item: AnnexItem) => kindOf(item) === 1 || isVideo(item);
export const isRequired = ({ itemProperty }: AnnexItem) => codeOf(itemProperty) === 2;

/** Under which name the platform keeps the items of a report. */
export const configCodeOf = ({
  waybillType = 0,
  loadingStatus = dueCodes.unloading,
}: {
  waybillType?: number;
  loadingStatus?: number;
}) => (owedReports[loadingStatus] ?? owedReports[dueCodes.unloading])?.configCodes?.[waybillType] ?? '';

/** The items as the platform stores them: bare codes, no thumbnails. */
export const storedItems = (items: readonly AnnexItem[], configCode?: string): AnnexItem[] =>
  items.map(({ localPaths: _, ...item }) => ({
    ...item,
    itemType: codeOf(item.itemType),
    itemProperty: codeOf(item.itemProperty),
    ...(configCode !== undefined && { configCode }),
  }));

/** Adds the files of the camera to those that are there; one that is there already is not added again. */
export const withFiles = (fileUrl: string | null | undefined, added: readonly string[]) =>
  [...new Set([...fileIds(fileUrl), ...added])].join(',');
