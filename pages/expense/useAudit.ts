import { useState } from 'react';

import { api } from '@/app/api';
import { closeAndGoTo, goBack, pushPage, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { createSuccessReply, requireData, type ServerReply } from '@/app/request';
import { createAnnexItems, useAnnexItems, warnIfItemsMissing } from '@/business/receipt';
import { createChangeMerger, listFrom, mayHaveSucceeded, showFailure, useServerData, withProgress } from '@/common';

import type { CostLabel } from './apiTypes';
import { costFieldGroups, noLabel, toWaybillLink, validateDetails, validateReview } from './audits';
import { type CostRecord, type CostTypeRow, isApprovedCost } from './costs';

/** Returns the labels that classify the costs of one type, and the record's own label if it is no longer among them. */
function withOwnLabel(labels: CostLabel[], { labelValue, labelValueCode, labelValueId }: CostRecord): CostLabel[] {
  if (!labelValue || labels.some((label) => String(label.labelValue) === String(labelValue))) return labels;
  const ownLabel = { labelValue, labelValueCode: labelValueCode ?? '', costVerifyLabelValueId: labelValueId ?? '' };
  return [...labels, ownLabel];
}

/** Whether the same fuel cards can be selected for two versions of a fuel purchase, before and after a correction. */
const haveSameCardOptions = (a: CostRecord, b: CostRecord) =>
  (['carNo', 'costTypeId', 'labelValueId'] as const).every((field) => a[field] === b[field]);

function finishReview(isFuelOrUrea: boolean, wasAlreadyApproved: boolean) {
  tip(wasAlreadyApproved ? '编辑成功' : '审核成功');
  sendDeviceEvent('refexpList');
  // The user must not be able to go back to the form and send it again.
  if (wasAlreadyApproved || isFuelOrUrea) closeAndGoTo('CarManagementExpenseAudit');
  else goBack();
}

/**
 * Shows why a review failed. If no reply arrived, offers to open the list, which shows whether the cost has been
 * reviewed.
 */
const showReviewFailure = (reply: ServerReply) =>
  showFailure(reply, () => pushPage('CarManagementExpenseAudit'), tip, '费用可能已经审核');

export type AuditOptions = {
  isFuelOrUrea: boolean;
  load: () => Promise<ServerReply<CostRecord>>;
  /**
   * Called with `true` when a decision is sent, and with `false` if it fails. After a success, the value stays `true`,
   * because the reviewer leaves the page.
   */
  onSendingChange: (isSending: boolean) => void;
};

/**
 * Holds a reported cost while it is being reviewed. All changes stay here until the cost is approved, saved or
 * rejected.
 */
export function useAudit(storedRecord: CostRecord, { isFuelOrUrea, load, onSendingChange }: AuditOptions) {
  const [record, setRecord] = useState(storedRecord);
  const [initialRecord] = useState<CostRecord>({
    ...storedRecord,
    annexBusinessRelationList: storedRecord.annexBusinessRelationList ?? [],
  });
  /**
   * Corrections that got no reply, each with the platform's record at that time. The platform may have saved them. So
   * if the reviewer undoes one, the original value has to be sent.
   */
  const [unconfirmedChanges] = useState<[platformRecord: CostRecord, formRecord: CostRecord][]>([]);
  function change(fields: Partial<CostRecord>) {
    setRecord((previous) => {
      const next = { ...previous, ...fields };
      if (!isFuelOrUrea || haveSameCardOptions(next, previous)) return next;
      return { ...next, cardNo: haveSameCardOptions(next, initialRecord) ? initialRecord.cardNo : '' };
    });
  }
  const { items, setItems, fieldProps } = useAnnexItems({
    initialItems: storedRecord.annexBusinessRelationList ?? [],
  });
  useDeviceResult('transportNo', ({ transportNo }) => transportNo && change(toWaybillLink(transportNo)));

  const { code, costTypeId, carNo, labelValueCode, costVerifyId, costOilId } = record;
  const labelsResult = useServerData(api.fleet.pageVerifyLabelValue, { code, costTypeId });
  const cardsResult = useServerData(
    async (plate: typeof carNo, label: typeof labelValueCode, hasCards: boolean) => {
      if (!hasCards || !label) return createSuccessReply([]);
      const reply = await listFrom(api.fleet.queryCardByLabelValue)({ carNo: plate, labelValueCode: label });
      const [card, otherCard] = (reply.success && reply.data) || [];
      // If there is only one card, it is selected automatically, unless the reviewer has changed the label or the
      // vehicle in the meantime.
      const matchesRequest = (previous: CostRecord) => previous.labelValueCode === label && previous.carNo === plate;
      const withSingleCard = (previous: CostRecord) =>
        previous.cardNo || !matchesRequest(previous) ? previous : { ...previous, cardNo: card.cardNo };
      if (card && !otherCard) setRecord(withSingleCard);
      return reply;
    },
    carNo,
    labelValueCode,
    isFuelOrUrea,
  );

  /**
   * Changes the cost type and the attachments that it requires. Changing back to the reported type restores what the
   * driver sent.
   */
  async function selectType({ costTypeId: newTypeId, typeName }: CostTypeRow) {
    if (newTypeId === costTypeId) return;
    const typeFields: Partial<CostRecord> = { costTypeId: newTypeId, typeName };
    if (newTypeId === storedRecord.costTypeId) {
      const { labelValue, labelValueCode, labelValueId } = storedRecord;
      change({ ...typeFields, labelValue, labelValueCode, labelValueId });
      return setItems(storedRecord.annexBusinessRelationList ?? []);
    }
    // The progress message keeps the reviewer from selecting yet another type, whose reply might arrive first.
    const reply = await withProgress('加载中...', () =>
      api.fleet.listCostTypeConfig({ costTypeId: newTypeId, isDefault: 2 }),
    );
    if (!reply.success) return tip(reply.msg);
    const businessId = isFuelOrUrea ? costOilId : costVerifyId;
    setItems(createAnnexItems(reply.data).map((item) => ({ ...item, businessId })));
    change({ ...typeFields, ...noLabel });
  }

  function selectOrClearLabel(label?: CostLabel) {
    const id = label?.costVerifyLabelValueId;
    if (!label || id === record.labelValueId) return change(noLabel);
    change({ labelValue: label.labelValue, labelValueCode: label.labelValueCode ?? label.code, labelValueId: id });
  }

  async function send<Reply extends ServerReply | void>(task: () => Promise<Reply>) {
    onSendingChange(true);
    let reply: Reply | undefined;
    try {
      return (reply = await withProgress('提交中...', task));
    } finally {
      onSendingChange(Boolean(reply?.success));
    }
  }

  async function submit() {
    const detailsError = validateDetails(record, isFuelOrUrea);
    if (detailsError) return tip(detailsError);
    if (warnIfItemsMissing(items)) return;
    const reviewError = validateReview(record, isFuelOrUrea);
    if (reviewError) return tip(reviewError);
    if (cardsResult.loading && !record.cardNo) return tip('正在加载，请稍候');

    const isApproved = isApprovedCost(record);
    const editedRecord: CostRecord = {
      ...record,
      annexBusinessRelationList: items.map(({ localPaths: _, ...item }) => item),
    };
    const withWaybillList = (cost: CostRecord) => ({
      ...cost,
      transportNoList: cost.transportNo ? [cost.transportNo] : null,
    });
    const reply = await send(async () => {
      if (!isApproved)
        return isFuelOrUrea
          ? api.expense.queryPassVerify(withWaybillList(editedRecord))
          : api.expense.passVerify(editedRecord);
      const currentReply = await requireData(load());
      if (!currentReply.success) return void tip(currentReply.msg);
      const rebase = createChangeMerger<CostRecord>(initialRecord);
      unconfirmedChanges.forEach(([platformRecord, formRecord]) => rebase(platformRecord, formRecord, costFieldGroups));
      const mergedRecord = withWaybillList(rebase(currentReply.data, editedRecord, costFieldGroups));
      const updateReply = await (isFuelOrUrea
        ? api.expense.updateCostOilRecord(mergedRecord)
        : api.expense.updateCostVerifyRecord(mergedRecord));
      if (mayHaveSucceeded(updateReply)) unconfirmedChanges.push([currentReply.data, editedRecord]);
      return updateReply;
    });
    if (!reply) return;
    if (!reply.success) return showReviewFailure(reply);
    finishReview(isFuelOrUrea, isApproved);
  }

  async function refuse() {
    const verifyRemark = record.verifyRemark?.trim();
    if (!verifyRemark) return tip('请填写审核备注');
    const reply = await send(() =>
      isFuelOrUrea
        ? api.expense.queryRefuseVerify({ costOilId, verifyRemark })
        : api.expense.refuseVerify({ costVerifyId, verifyRemark }),
    );
    if (!reply.success) return showReviewFailure(reply);
    sendDeviceEvent('refexpList');
    closeAndGoTo('CarManagementExpenseAudit');
  }

  return {
    record,
    change,
    annexFieldProps: fieldProps,
    labels:
      costTypeId === storedRecord.costTypeId
        ? withOwnLabel(labelsResult.data?.list ?? [], storedRecord)
        : (labelsResult.data?.list ?? []),
    retryLabels: labelsResult.failed ? labelsResult.reload : undefined,
    cards: cardsResult.data ?? [],
    retryCards: cardsResult.failed ? cardsResult.reload : undefined,
    selectType,
    selectOrClearLabel,
    submit,
    refuse,
  };
}
export type Audit = ReturnType<typeof useAudit>;
