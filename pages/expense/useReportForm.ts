/*
 * Manages what a driver enters for a cost and turns it into the request that reports it. Prefilled
 * values, typing, photos and a return to the app all end up in one `values` object, which
 * validation and the request read. The attachments are kept separately and join the values when
 * the report is created. Fuel and urea costs share this path with other expenses, but differ in
 * time format, required fields and endpoint.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';

import { api } from '@/app/api';
import { tip, useOnAppReturn } from '@/app/navigation';
import { type AnnexItem, toReportItems, useAnnexItems, warnIfItemsMissing } from '@/business/receipt';
import { getPosition, showFailure, withProgress } from '@/common';

import type { NewExpense, NewFuelCost } from './apiTypes';
import type { CostRecord } from './costs';
import { leaveReportForm, openRecords, type ReportParams, validateCostReport } from './reports';

/** The attachments that a cost requires, and the earlier report if one is submitted again. */
export type InitialReport = { items: AnnexItem[]; record?: CostRecord };

/**
 * Text inputs need strings. Zero is kept as "0", and only null and undefined turn into an empty
 * string.
 */
const toText = (value?: string | number | null) => String(value ?? '');

/**
 * The choice between `record` and `oilInfo` depends on whether a record exists, not on whether its
 * field has a value. Fuel and urea costs get a time to the second, other expenses just the day.
 */
function createInitialValues({ oilInfo = {} }: ReportParams, { record }: InitialReport, isFuelOrUrea: boolean) {
  return {
    money: toText(record ? record.money : oilInfo.amount),
    oilCount: toText(record ? record.oilCount : oilInfo.oilCount),
    mileage: '',
    costTime: record?.costTime ?? dayjs().format(isFuelOrUrea ? 'YYYY-MM-DD HH:mm:ss' : 'YYYY-MM-DD'),
    costAddress: record?.costAddress ?? null,
  };
}

type ReportOptions = { isFuelOrUrea: boolean; needsMileage: boolean };

/** Manages the form in which a driver reports a cost. */
export function useReportForm(
  params: ReportParams,
  initialReport: InitialReport,
  { isFuelOrUrea, needsMileage }: ReportOptions,
) {
  const { data: type = {}, oilInfo = {} } = params;
  const { record } = initialReport;
  // The initializer runs once, on the first render. Later changes to `params` or `initialReport`
  // don't overwrite what the driver has entered.
  const [values, setValues] = useState(() => createInitialValues(params, initialReport, isFuelOrUrea));
  // Merges into the latest state, so two changes in quick succession, such as a time from a photo
  // and a typed amount, don't undo each other.
  const change = (fields: Partial<typeof values>) => setValues((previous) => ({ ...previous, ...fields }));
  const { items, fieldProps } = useAnnexItems({
    initialItems: initialReport.items,
    onWatermarkPhotosAdded(photos) {
      const { uploadTime, address = null } = photos.at(-1) ?? {};
      if (!isFuelOrUrea || !uploadTime) return;
      // Take the time and place of a fuel purchase from its photo. Photos from the watermark album may store the time
      // as 2026年12月22日  08:00:00.
      const costTime = uploadTime.replace(/[年月]/g, '-').replace(/日\s*/, ' ');
      // Only the last photo of a batch gets this far. Its address, or null, replaces the previous
      // one together with the time, so the two can't come from different photos.
      change({ costTime, costAddress: address });
    },
  });
  const positionPromiseRef = useRef<ReturnType<typeof getPosition>>(undefined);
  useEffect(() => {
    // Starts locating on opening, because the driver needs a while to fill in the form and
    // `createReport` can then use the result.
    positionPromiseRef.current = getPosition('latitude');
  }, []);
  // Remembers the time that the form itself filled in. If `values.costTime` differs from it, the
  // driver or a photo has set the time, and it must not be replaced.
  const prefilledTimeRef = useRef(values.costTime);
  // If the driver returns to the app while the form is still empty, update its time and place.
  useOnAppReturn(() => {
    const { money, oilCount, costTime } = values;
    if (record || money || oilCount || costTime !== prefilledTimeRef.current || items.some(({ fileUrl }) => fileUrl))
      return;
    // The ref and the field have to change together. For a form opened at 08:00 and resumed at
    // 10:30, both become 10:30; if only the field changed, the next return would mistake it for
    // the driver's own input.
    prefilledTimeRef.current = createInitialValues(params, initialReport, isFuelOrUrea).costTime;
    change({ costTime: prefilledTimeRef.current });
    positionPromiseRef.current = getPosition('latitude');
  });

  const typeName = record?.typeName ?? type.name;
  // Fuel and urea costs need a quantity here, other expenses a time. A missing odometer reading
  // doesn't disable submission; `submit` explains it with a message.
  const canSubmit = Boolean(typeName && values.money && (isFuelOrUrea ? values.oilCount : values.costTime));

  async function createReport() {
    const { money, costTime, oilCount, costAddress, mileage } = values;
    const position = await positionPromiseRef.current;
    const { longitude: lgt, latitude: lat, addressDetail: address } = position ?? {};
    // A resubmission keeps the cost type of its record, even if `params` names another. Spreading
    // a falsy value adds nothing, so an absent price or position leaves its keys out of the
    // request.
    return {
      costTypeId: (record ? record.costTypeId : type.costTypeId) ?? '',
      money,
      costTime,
      annexBusinessRelationList: toReportItems(items),
      ...(isFuelOrUrea
        ? ({
            oilCount,
            costAddress,
            mileage,
            ...(oilInfo.price && ({ price: oilInfo.price } satisfies Partial<NewFuelCost>)),
          } satisfies Partial<NewFuelCost>)
        : ({ costDescribe: record?.costDescribe ?? '' } satisfies Partial<NewExpense>)),
      ...(position && { lgt, lat, address }),
    };
  }
  async function submit() {
    // Shows one problem at a time: field errors come before missing attachments, and nothing is
    // sent until both checks pass.
    const errorMessage = validateCostReport(values, needsMileage);
    if (errorMessage) return tip(errorMessage);
    if (warnIfItemsMissing(items)) return;
    const reply = await withProgress('提交中...', async () => {
      const report = await createReport();
      return isFuelOrUrea ? api.supply.addCostOilRecord(report) : api.supply.addCostVerifyRecord(report);
    });
    // A failure keeps the form and its values on screen. The callback opens the records for this
    // type and time, so the driver can look for the report before sending a duplicate.
    if (!reply.success)
      return showFailure(reply, () => openRecords(type.code, values.costTime), tip, '费用可能已经上报');
    tip('上报成功');
    leaveReportForm(params, type.code, values.costTime);
  }

  return { values, change, annexFieldProps: fieldProps, typeName, canSubmit, submit };
}
