import { useState } from 'react';

import { api } from '@/app/api';
import { closeAndGoTo, goBack, pushPage, sendDeviceEvent, tip, useDeviceResult } from '@/app/navigation';
import { requireData, type ServerReply, successReply } from '@/app/request';
import { type AnnexItem, createAnnexItems, showMissingItems, useAnnexItems } from '@/business/receipt';
import { createChangeMerger, mayHaveSucceeded, showFailure, toListReply, useServerData, withProgress } from '@/common';

import { costGroups, linkedTo, missingAnswer, missingFact, noLabel } from './audits';
import type { CostRecord, CostTypeRow } from './costs';

export type Label = { labelValue?: string; labelValueCode?: string; code?: string; costVerifyLabelValueId?: string };
type Rows<Row> = { list?: Row[] | null } | null;

/** Returns the labels that classify the costs of one type, and the record's own label if it is no longer among them. */
function labelsOf(found: Label[], { labelValue, labelValueCode, labelValueId }: CostRecord): Label[] {
  if (!labelValue || found.some((label) => String(label.labelValue) === String(labelValue))) return found;
  const own = { labelValue, labelValueCode: labelValueCode ?? '', costVerifyLabelValueId: labelValueId ?? '' };
  return [...found, own];
}

/** Whether the same fuel cards can be selected for two versions of a fuel purchase, before and after a correction. */
const shareCard = (one: CostRecord, other: CostRecord) =>
  (['carNo', 'costTypeId', 'labelValueId'] as const).every((field) => one[field] === other[field]);

function finish(isFuelRecord: boolean, isPassed: boolean) {
  tip(isPassed ? '编辑成功' : '审核成功');
  sendDeviceEvent('refexpList');
  // The user must not be able to go back to the form and send it again.
  if (isPassed || isFuelRecord) closeAndGoTo('CarManagementExpenseAudit');
  else goBack();
}

/**
 * Shows why a review failed. If no reply arrived, offers to open the list, which shows whether the cost has been
 * reviewed.
 */
const tellUnreviewed = (reply: ServerReply) =>
  showFailure(reply, () => pushPage('CarManagementExpenseAudit'), tip, '费用可能已经审核');

export type AuditOptions = {
  isFuelRecord: boolean;
  load: () => Promise<ServerReply<CostRecord>>;
  /**
   * Called with `true` when a decision is sent, and with `false` if it fails. After a success, the value stays `true`,
   * because the reviewer leaves the page.
   */
  onWait: (isWaiting: boolean) => void;
};

/**
 * Holds a reported cost while it is being reviewed. All changes stay here until the cost is approved, saved or
 * rejected.
 */
export function useAudit(stored: CostRecord, { isFuelRecord, load, onWait }: AuditOptions) {
  const [record, setRecord] = useState(stored);
  const [first] = useState({ ...stored, annexBusinessRelationList: stored.annexBusinessRelationList ?? [] });
  /**
   * Corrections that got no reply, each with the platform's record at that time. The platform may have saved them. So
   * if the reviewer undoes one, the original value has to be sent.
   */
  const [unanswered] = useState<[then: CostRecord, sent: CostRecord][]>([]);
  function change(fields: Partial<CostRecord>) {
    setRecord((previous) => {
      const next = { ...previous, ...fields };
      if (!isFuelRecord || shareCard(next, previous)) return next;
      return { ...next, cardNo: shareCard(next, first) ? first.cardNo : '' };
    });
  }
  const { items, setItems, fieldProps } = useAnnexItems({
    initialItems: stored.annexBusinessRelationList ?? [],
  });
  useDeviceResult('transportNo', ({ transportNo }) => transportNo && change(linkedTo(transportNo)));

  const { code, costTypeId, carNo, labelValueCode, costVerifyId, costOilId } = record;
  const labels = useServerData(() => api.fleet.pageVerifyLabelValue<Rows<Label>>({ code, costTypeId }), costTypeId);
  const cards = useServerData(async () => {
    if (!isFuelRecord || !labelValueCode) return successReply([]);
    const reply = await toListReply(
      api.fleet.queryCardByLabelValue<{ cardNo: string }[] | null>({ carNo, labelValueCode }),
    );
    const [only, another] = (reply.success && reply.data) || [];
    // If there is only one card, it is selected automatically, unless the reviewer has changed the label or the vehicle
    // in the meantime.
    const isAsked = (now: CostRecord) => now.labelValueCode === labelValueCode && now.carNo === carNo;
    const fill = (now: CostRecord) => (now.cardNo || !isAsked(now) ? now : { ...now, cardNo: only.cardNo });
    if (only && !another) setRecord(fill);
    return reply;
  }, [carNo, labelValueCode]);

  /**
   * Changes the cost type and the attachments that it requires. Changing back to the reported type restores what the
   * driver sent.
   */
  async function chooseType({ costTypeId: chosen, typeName }: CostTypeRow) {
    if (chosen === costTypeId) return;
    const type = { costTypeId: chosen, typeName };
    if (chosen === stored.costTypeId) {
      const { labelValue, labelValueCode, labelValueId } = stored;
      change({ ...type, labelValue, labelValueCode, labelValueId });
      return setItems(stored.annexBusinessRelationList ?? []);
    }
    // The progress message keeps the reviewer from selecting yet another type, whose reply might arrive first.
    const reply = await withProgress('加载中...', () =>
      api.fleet.listCostTypeConfig<AnnexItem[] | null>({ costTypeId: chosen, isDefault: 2 }),
    );
    if (!reply.success) return tip(reply.msg);
    const businessId = isFuelRecord ? costOilId : costVerifyId;
    setItems(createAnnexItems(reply.data).map((item) => ({ ...item, businessId })));
    change({ ...type, ...noLabel });
  }

  function chooseLabel(label?: Label) {
    const id = label?.costVerifyLabelValueId;
    if (!label || id === record.labelValueId) return change(noLabel);
    change({ labelValue: label.labelValue, labelValueCode: label.labelValueCode ?? label.code, labelValueId: id });
  }

  async function send<Reply extends ServerReply | void>(work: () => Promise<Reply>) {
    onWait(true);
    let reply: Reply | undefined;
    try {
      return (reply = await withProgress('提交中...', work));
    } finally {
      onWait(Boolean(reply?.success));
    }
  }

  async function submit() {
    const fact = missingFact(record, isFuelRecord);
    if (fact) return tip(fact);
    if (showMissingItems(items)) return;
    const answer = missingAnswer(record, isFuelRecord);
    if (answer) return tip(answer);
    if (cards.loading && !record.cardNo) return tip('正在加载，请稍候');

    const isPassed = record.applyState?.code === 2;
    const mine = { ...record, annexBusinessRelationList: items.map(({ localPaths: _, ...item }) => item) };
    const linked = (whole: CostRecord) => ({
      ...whole,
      transportNoList: whole.transportNo ? [whole.transportNo] : null,
    });
    const reply = await send(async () => {
      if (!isPassed) return isFuelRecord ? api.expense.queryPassVerify(linked(mine)) : api.expense.passVerify(mine);
      const now = await requireData(load());
      if (!now.success) return void tip(now.msg);
      const rebase = createChangeMerger<CostRecord>(first);
      unanswered.forEach(([then, sent]) => rebase(then, sent, costGroups));
      const whole = linked(rebase(now.data, mine, costGroups));
      const answer = await (isFuelRecord
        ? api.expense.updateCostOilRecord(whole)
        : api.expense.updateCostVerifyRecord(whole));
      if (mayHaveSucceeded(answer)) unanswered.push([now.data, mine]);
      return answer;
    });
    if (!reply) return;
    if (!reply.success) return tellUnreviewed(reply);
    finish(isFuelRecord, isPassed);
  }

  async function refuse() {
    const verifyRemark = record.verifyRemark?.trim();
    if (!verifyRemark) return tip('请填写审核备注');
    const reply = await send(() =>
      isFuelRecord
        ? api.expense.queryRefuseVerify({ costOilId, verifyRemark })
        : api.expense.refuseVerify({ costVerifyId, verifyRemark }),
    );
    if (!reply.success) return tellUnreviewed(reply);
    sendDeviceEvent('refexpList');
    closeAndGoTo('CarManagementExpenseAudit');
  }

  return {
    record,
    change,
    annexes: fieldProps,
    labels: costTypeId === stored.costTypeId ? labelsOf(labels.data?.list ?? [], stored) : (labels.data?.list ?? []),
    retryLabels: labels.failed ? labels.reload : undefined,
    cards: cards.data ?? [],
    retryCards: cards.failed ? cards.reload : undefined,
    chooseType,
    chooseLabel,
    submit,
    refuse,
  };
}
export type Audit = ReturnType<typeof useAudit>;
