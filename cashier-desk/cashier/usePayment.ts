import { useRef, useState } from 'react';

import { useLatest } from '@/app/host';
import { isSame } from '@/common/data/isSame';

import { useChecks } from '../checks';
import { useCashier } from '../context';
import { hashPassword, isCompletePassword } from '../password';
import { paths } from '../paths';

import { groupOf, isPaidLater, type PaymentSelection, walletCodeOf } from './channels';
import { useExternalPayment } from './useExternalPayment';
import { wallets } from './wallets';

/**
 * The digits typed so far, and the payment that is waiting for the password. The digits are discarded when the sheet
 * closes.
 */
function usePasswordSheet() {
  const [sheet, setSheet] = useState<{ value: string; resolve: (md5Password?: string) => void }>();

  function close(md5Password?: string) {
    setSheet(undefined);
    sheet?.resolve(md5Password);
  }
  return {
    promptForPasswordHash: () => new Promise<string | undefined>((resolve) => setSheet({ value: '', resolve })),
    sheetProps: {
      visible: Boolean(sheet),
      value: sheet?.value ?? '',
      onChange(value: string) {
        if (isCompletePassword(value)) close(hashPassword(value));
        else if (sheet) setSheet({ ...sheet, value });
      },
      onClose: () => close(),
    },
  };
}

/**
 * Returns `pay`, which pays through the selected channel. Its promise resolves when the payer can use the view again.
 */
export function usePayment(selection?: PaymentSelection) {
  const { request, requestParam, sourceClient, appId, viewNavigate, viewReset, onPaymentStage } = useCashier();
  const { showMessage, ensurePasswordExists } = useChecks();
  const { promptForPasswordHash, sheetProps } = usePasswordSheet();
  const payExternally = useExternalPayment();
  const isSendingRef = useRef(false);
  const selectionRef = useLatest(selection);

  const showPaymentFailure = (message: string | undefined, buttonText: string) =>
    showMessage('支付异常', message || '未知错误', buttonText);

  async function pay() {
    if (!selection) return;
    const { paymentBrandCode: brandCode } = selection.channel;
    let md5Password: string | undefined;
    if (brandCode === 'QVKJZF') {
      if (!(await ensurePasswordExists(() => viewNavigate('SetTransactionPassword')))) return;
      // A payer who has selected another card in the meantime has to tap again, because this tap was not for that card.
      if (!isSame(selectionRef.current, selection)) return;
      md5Password = await promptForPasswordHash();
      if (!md5Password) return;
    }

    // Don't send any other request between the password and the payment. The payer could leave the view in the
    // meantime, and would then be charged without knowing it.
    isSendingRef.current = true;
    const reply = await request.post<{ resultData?: unknown }>(paths.atOncePayV2, {
      ...selection.fields,
      ...(md5Password && { md5Password }),
      sign: requestParam.sign,
      sourceClient,
      clientType: 'APP',
      paymentTypeCode: 'APPZF',
      appId,
    });
    isSendingRef.current = false;
    const { data } = reply;
    if (reply.isLost) {
      // The platform may have received the payment, so a second payment must not be sent until the result is known.
      await showPaymentFailure('网络异常，请查看支付结果，不要重复支付', '查看结果');
      return viewReset('PaySuccess', undefined);
    }
    if (!reply.success) return void showPaymentFailure(reply.msg, '重试');

    if (isPaidLater(selection.channel)) {
      if (groupOf(selection.channel) === 'transfer') void onPaymentStage('ended');
      else {
        // The platform has accepted the factoring request, but nothing is paid yet. So report "refused" (this request
        // has not paid for the order) and "left" (the payer does not continue with this payment).
        void onPaymentStage('refused');
        void onPaymentStage('left');
      }
      return viewReset('PaySuccess', { data, isPaidLater: true });
    }
    const walletCode = walletCodeOf(selection.channel);
    const amount = String(requestParam.tradeAmount ?? '').trim();
    // If the amount is unknown, the order does not count as free.
    const isFree = amount !== '' && Number(amount) === 0;
    if (!walletCode || isFree) return viewReset('PaySuccess', { data });
    const { isAvailable, unavailableMessage, openApp: openWallet } = wallets[walletCode];
    if (await isAvailable()) return payExternally(data, () => openWallet(data?.resultData));
    void onPaymentStage('refused');
    void showPaymentFailure(unavailableMessage.text, unavailableMessage.buttonText);
  }
  return {
    pay,
    sheetProps,
    /** A payer who leaves while the payment is being sent would not learn that they have paid. */
    canLeave: () => !isSendingRef.current,
  };
}
