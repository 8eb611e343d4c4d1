/*
 * Holds the state of a cost report from its prefilled values to its submission. The fields start
 * from an earlier report, the passed fuel data or the current time, and a photo or a return to the
 * app can change them later. The position is requested as soon as the form opens, so that sending
 * rarely has to start from nothing. Submitting checks the fields, then the attachments, and then
 * builds and sends the report.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { tip, useOnAppReturn } from '@/app/navigation';
import { type AnnexItem, showMissingItems, toReportItems, useAnnexItems } from '@/business/receipt';
import { getPosition, showFailure, withProgress } from '@/common';

import type { CostRecord } from './costs';
import { fault, leaveReport, lookUpReports, type ReportParams } from './reports';

/** The attachments that a cost requires, and the earlier report if one is submitted again. */
export type ReportStart = { items: AnnexItem[]; record?: CostRecord };

/**
 * Uses `??`, so a stored 0 becomes "0" and stays visible, while null and undefined become an empty
 * field.
 */
const textOf = (value?: string | number | null) => String(value ?? '');

/**
 * An earlier report takes precedence as a whole: if its amount is missing, the field stays empty
 * and is not filled from `oilInfo`. The odometer reading starts empty even when a report is
 * submitted again.
 */
function startOf({ oilInfo = {} }: ReportParams, { record }: ReportStart, isFuelForm: boolean) {
  return {
    money: textOf(record ? record.money : oilInfo.amount),
    oilCount: textOf(record ? record.oilCount : oilInfo.oilCount),
    mileage: '',
    costTime: record?.costTime ?? dayjs().format(isFuelForm ? 'YYYY-MM-DD HH:mm:ss' : 'YYYY-MM-DD'),
    costAddress: record?.costAddress ?? null,
  };
}

type ReportOptions = { isFuelForm: boolean; needsMileage: boolean };

/** Manages the form in which a driver reports a cost. */
export function useReport(params: ReportParams, start: ReportStart, { isFuelForm, needsMileage }: ReportOptions) {
  const { data: type = {}, oilInfo = {} } = params;
  const { record } = start;
  const [values, setValues] = useState(() => startOf(params, start, isFuelForm));
  const change = (fields: Partial<typeof values>) => setValues((previous) => ({ ...previous, ...fields }));
  const { items, fieldProps } = useAnnexItems({
    initialItems: start.items,
    onPhotos(photos) {
      const { uploadTime, address = null } = photos.at(-1) ?? {};
      if (!isFuelForm || !uploadTime) return;
      // Take the time and place of a fuel purchase from its photo. Photos from the watermark album may store the time
      // as 2026年12月22日  08:00:00.
      const costTime = uploadTime.replace(/[年月]/g, '-').replace(/日\s*/, ' ');
      // "2026年12月22日  08:00:00" arrives here as "2026-12-22 08:00:00". The address is replaced
      // even if the photo has none, so that the time and place come from the same photo.
      change({ costTime, costAddress: address });
    },
  });
  // Holds the promise, not its result, so `body` can wait for a request that is still running.
  const place = useRef<ReturnType<typeof getPosition>>(undefined);
  useEffect(() => {
    place.current = getPosition('latitude');
  }, []);
  const openedAt = useRef(values.costTime);
  // If the driver returns to the app while the form is still empty, update its time and place.
  useOnAppReturn(() => {
    const { money, oilCount, costTime } = values;
    // Leaves the form alone if it is a resubmission or if the driver has entered an amount or
    // quantity, changed the time or added a photo.
    if (record || money || oilCount || costTime !== openedAt.current || items.some(({ fileUrl }) => fileUrl)) return;
    openedAt.current = startOf(params, start, isFuelForm).costTime;
    change({ costTime: openedAt.current });
    place.current = getPosition('latitude');
  });

  const typeName = record?.typeName ?? type.name;
  // Tests only whether fields are filled in. `submit` checks their contents.
  const isComplete = Boolean(typeName && values.money && (isFuelForm ? values.oilCount : values.costTime));

  async function body() {
    const { money, costTime, oilCount, costAddress, mileage } = values;
    // If no position is available, the report is sent without its three location fields.
    const position = await place.current;
    const { longitude: lgt, latitude: lat, addressDetail: address } = position ?? {};
    return {
      costTypeId: (record ? record.costTypeId : type.costTypeId) ?? '',
      money,
      costTime,
      annexBusinessRelationList: toReportItems(items),
      ...(isFuelForm
        ? { oilCount, costAddress, mileage, ...(oilInfo.price && { price: oilInfo.price }) }
        : { costDescribe: record?.costDescribe ?? '' }),
      ...(position && { lgt, lat, address }),
    };
  }
  async function submit() {
    const wrong = fault(values, needsMileage);
    if (wrong) return tip(wrong);
    if (showMissingItems(items)) return;
    // The report is built inside the progress task, so the message also covers the wait for the
    // position.
    const reply = await withProgress('提交中...', async () => {
      const report = await body();
      return isFuelForm ? api.supply.addCostOilRecord(report) : api.supply.addCostVerifyRecord(report);
    });
    // The failure message can lead to the reports of this type and time, where the driver can see
    // whether this one arrived before sending it again.
    if (!reply.success)
      return showFailure(reply, () => lookUpReports(type.code, values.costTime), tip, '费用可能已经上报');
    tip('上报成功');
    leaveReport(params, type.code, values.costTime);
  }

  return { values, change, annexes: fieldProps, typeName, isComplete, submit };
}
