import { type CodeField, codeOf } from '@/app/utils';
import { toFileIds } from '@/common';

import { dueReportCodes, isFromSource, type PlaceTypeCode, reportKindsByLoadingStatus } from '../waybill/codes';

/** One item that the platform asks for in a report. The platform's other fields are kept and sent back. */
export type AnnexItem = {
  itemName?: string;
  /** The item's name in error messages. The default is `itemName`. */
  curName?: string;
  /** See `itemTypeOf`. The settings contain codes with names, but stored reports only contain the codes. */
  itemType?: CodeField;
  /** 1 = optional, 2 = required. */
  itemProperty?: CodeField;
  /** Comma-separated file ids of example photos or videos. */
  exampleFile?: string | null;
  /** Comma-separated ids of the files that were added for this item. */
  fileUrl?: string | null;
  /** What the user has typed or selected for an item without files. */
  value?: string | null;
  unit?: string | null;
  /**
   * Where pictures can come from: 1 or no value = both, 2 = the watermark camera, anything else = the photo library.
   */
  fileUploadRoad?: number | null;
  /** The item's id in the settings. Some services call it `itemId`. */
  id?: string;
  itemId?: string;
  /** The item's id in a report. The platform assigns it. */
  annexBusinessRelationId?: string;
  /** In reports, this field contains the `id` from the settings. */
  annexUploadConfigItemId?: string;
  /**
   * Comma-separated paths of newly selected files on the phone, in the order of `fileUrl`. Not sent to the platform.
   */
  localPaths?: string;
  configCode?: string;
  /** The record that a new item belongs to, such as a cost (`costOilId`). */
  businessId?: string;
};

/** What a driver reports at one place. Numbers that the driver has typed are strings. */
export type ReceiptCardData = {
  /** File ids of the vouchers, or of the picture of a container. */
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
  /**
   * The card's position in the platform's list of cards. Identifies the card after the user has deleted others. Not
   * sent to the platform.
   */
  originalIndex?: number;
};

/**
 * The driver fills in "number", "text", "files" (comma-separated file ids) and "items" (see `AnnexItem`), but not
 * "calculated" and "other". In a "number" and a "calculated" number, 12 equals "12.000", and 0 counts as empty.
 *
 * `label` is the field's name in messages. Fields without a label are not mentioned there.
 */
type CardField =
  | { content: 'number' | 'text'; label: string }
  | { content: 'files' | 'items' | 'calculated' | 'other'; label?: string };
/** Drafts, corrections and messages about sent reports take the fields of a card from here. */
const cardFields: Record<keyof ReceiptCardData, CardField> = {
  roughWeight: { content: 'number', label: '毛重' },
  tarWeight: { content: 'number', label: '皮重' },
  mileage: { content: 'number', label: '里程' },
  boxNo: { content: 'text', label: '箱号' },
  fileUrl: { content: 'files' },
  annexBusinessRelationList: { content: 'items' },
  netWeight: { content: 'calculated', label: '数量' },
  createTime: { content: 'other', label: '报备时间' },
  weightUnit: { content: 'other' },
  configCode: { content: 'other' },
  originalIndex: { content: 'other' },
};
/** Returns the names of the fields with one of these contents. */
export const cardFieldsWith = (...contents: CardField['content'][]) =>
  (Object.keys(cardFields) as (keyof ReceiptCardData)[]).filter((name) => contents.includes(cardFields[name].content));
/** Returns the name of a field in messages. Returns undefined for fields that are not mentioned there. */
export const cardFieldLabelOf = (name: string) => (cardFields as Record<string, CardField | undefined>)[name]?.label;

/** What the platform asks for at one place. */
export type ReceiptRequirements = {
  id?: string;
  waybillType?: number;
  /** 1 = vouchers are required. */
  needReceipt?: number;
  /** 1 = weights are required. */
  isWeighing?: number;
  /** 1 = weights are not required, even if `isWeighing` is 1. */
  isDaoduan?: number;
  isMileage?: number;
  weightUnit?: string;
  addr?: string;
};

type PlaceType = {
  tips: string;
  title: string;
  colors?: readonly [string, string];
  /** Whether the report is about a container, and contains a picture of it. */
  hasContainer: boolean;
  /** Whether the report also needs the container's number. */
  needsContainerNumber: boolean;
};
const arrivalColors = ['#F48F25', '#EB2F2F'] as const;
const placeTypes = {
  1: { tips: '装', title: '装货地', hasContainer: false, needsContainerNumber: false },
  2: { tips: '卸', title: '卸货地', colors: arrivalColors, hasContainer: false, needsContainerNumber: false },
  3: { tips: '提', title: '提箱地', hasContainer: true, needsContainerNumber: true },
  4: { tips: '接', title: '接箱地', hasContainer: true, needsContainerNumber: true },
  5: { tips: '回', title: '回箱地', colors: arrivalColors, hasContainer: true, needsContainerNumber: false },
} satisfies Record<PlaceTypeCode, PlaceType>;

/** Returns the type of place that a report is about, such as a loading place. */
export const placeTypeOf = ({ type }: Pick<ReceiptRecord, 'type'>): PlaceType =>
  placeTypes[type as PlaceTypeCode] ?? placeTypes[2];

export type ReceiptRecord = ReceiptRequirements & {
  /** The type of the place: see `placeTypeOf`. */
  type: number;
  loadingStatus?: number;
  boxNo?: string | null;
  details?: ReceiptCardData[] | null;
};

/**
 * Whether a report is for a waybill from a cargo source. Such reports contain vouchers. All others contain the items
 * that the platform has configured.
 */
export const isCargoSourceReport: (record: Pick<ReceiptRequirements, 'waybillType'>) => boolean = isFromSource;
export const needsWeights = ({ isWeighing, isDaoduan }: ReceiptRequirements) => isWeighing === 1 && isDaoduan !== 1;

/** The type of an item: 1 = pictures, 2 = videos, 3 = a number, 4 = text, 5 = a date, 6 = a date and time. */
export const itemTypeOf = ({ itemType }: AnnexItem) => codeOf(itemType) ?? 0;
export const isVideoItem = (item: AnnexItem) => itemTypeOf(item) === 2;
export const isFileItem = (item: AnnexItem) => itemTypeOf(item) === 1 || isVideoItem(item);
export const isRequiredItem = ({ itemProperty }: AnnexItem) => codeOf(itemProperty) === 2;

/** Returns the `configCode` of the items that the platform asks for in a report. */
export const configCodeOf = ({
  waybillType = 0,
  loadingStatus = dueReportCodes.unloading,
}: {
  waybillType?: number;
  loadingStatus?: number;
}) =>
  (reportKindsByLoadingStatus[loadingStatus] ?? reportKindsByLoadingStatus[dueReportCodes.unloading])?.configCodes?.[
    waybillType
  ] ?? '';

/** Returns the items as the platform stores them: with codes as numbers, and without local file paths. */
export const toStoredItems = (items: readonly AnnexItem[], configCode?: string): AnnexItem[] =>
  items.map(({ localPaths: _, ...item }): AnnexItem => ({
    ...item,
    itemType: codeOf(item.itemType),
    itemProperty: codeOf(item.itemProperty),
    ...(configCode !== undefined && { configCode }),
  }));

/** Adds files from the camera to the existing ones, without duplicates. */
export const mergeFileIds = (fileUrl: string | null | undefined, newIds: readonly string[]) =>
  [...new Set([...toFileIds(fileUrl), ...newIds])].join(',');
