import { useEffect, useState } from 'react';

import { api } from '@/app/api';
import { goHome, goToByName, remountAndGoTo, type ScreenProps, sendDeviceEvent, tip } from '@/app/navigation';
import type { ReceiptCardData } from '@/business/receipt';
import {
  formatTypedValues,
  type OpenerRoute,
  sendReportOnce,
  type SubmitterRole,
  submitterRoleOf,
  unknownOpenerText,
} from '@/business/waybill';
import { matchesSentFields, withProgress } from '@/common';
import { showAlert } from '@/common/data/showFailure';

import { loadDraftCards, removeDraft, saveDraft } from './draft';
import { useReportEditor } from './useReportEditor';

type SubmitterOptions = {
  service: 'uploadTick' | 'uploadTickLegal' | 'uploadTickCargOwner';
  /** The label of the button with which this user can correct the reports of a delivered waybill. */
  correctionButtonText: '装/卸货报备' | '审核回单';
  leaveForm: (opener: OpenerRoute) => void;
};

/** How the publisher or the carrier of a cargo source submits a report. */
const partnerOptions: SubmitterOptions = {
  service: 'uploadTickCargOwner',
  correctionButtonText: '审核回单',
  leaveForm(opener) {
    sendDeviceEvent('flist');
    goToByName(opener);
  },
};
const optionsByRole: Record<SubmitterRole, SubmitterOptions> = {
  driver: {
    service: 'uploadTick',
    correctionButtonText: '装/卸货报备',
    leaveForm() {
      sendDeviceEvent('flist');
      goHome();
    },
  },
  dispatcher: {
    service: 'uploadTickLegal',
    correctionButtonText: '审核回单',
    leaveForm: (opener) => opener && remountAndGoTo(opener),
  },
  carrier: partnerOptions,
  publisher: partnerOptions,
};

/**
 * Manages the report that is due. Saves a draft on the phone while the user fills it in, and makes sure that the
 * platform gets the report only once.
 */
export function useDueReport({ params }: ScreenProps<'ReceiptUpload'>['route'], type: number) {
  const { guideData: requirements, transportNo, routerFrom } = params;
  const { id } = requirements;
  const role = submitterRoleOf(routerFrom);
  const editor = useReportEditor(() => [{ ...requirements, type, details: loadDraftCards(id) }]);
  const [report] = editor.reports;
  const { details } = report;
  useEffect(() => {
    if (id && details) saveDraft(id, details);
  }, [id, details]);

  const [hasNoReply, setHasNoReply] = useState(false);

  /** Submits the report, and leaves the page once the platform has it. Until then the form stays as it is. */
  async function submit(cards: readonly ReceiptCardData[]) {
    if (!role) return tip(unknownOpenerText);
    const { service, correctionButtonText, leaveForm } = optionsByRole[role];
    const { state, sentReport, isLost, msg } = await withProgress('提交中...', () =>
      sendReportOnce(transportNo, { id, cards }, () => api.supply[service]({ id, transportNo, details: cards })),
    );
    setHasNoReply(state === 'unknown');
    if (state !== 'arrived') return tip(isLost ? '网络异常，暂未收到处理结果' : msg);
    removeDraft(id);
    if (!cards.every((card, index) => matchesSentFields(sentReport.cards[index], card))) {
      // Reports cannot be corrected before delivery: the services for corrections take all reports of a waybill at
      // once, including those that are still due.
      return showAlert(
        `此前已提交${formatTypedValues(sentReport)}，刚才的修改未提交。运单送达后，可点“${correctionButtonText}”修改。`,
        {
          subject: '报备已提交',
          isClickBg: false,
          okFn: () => leaveForm(routerFrom),
        },
      );
    }
    tip('提交成功');
    leaveForm(routerFrom);
  }

  return { editor, report, submit, hasNoReply };
}
