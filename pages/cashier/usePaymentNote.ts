import { useRef, useState } from 'react';

import { useOnce } from '@/app/host';
import type { RouteParams } from '@/app/navigation';
import { keepPayments, type Payment, payments } from '@/app/stores/payments';

/** Keeps on the phone that an order may have been paid: the app or the session can end before the payer learns it. */
export function usePaymentNote(cashier: RouteParams['FactoringCashier']) {
  const { subject } = cashier;
  const { businessOrderNo } = (cashier.payParam ?? {}) as Payment;
  const isMine = (payment: Payment) => payment.businessOrderNo === businessOrderNo;
  /** It was at the cashier before, and may be paid whatever becomes of it now. */
  const [isOld] = useState(() => payments().some(isMine));
  /** How often it was sent from here without a refusal. */
  const attempts = useRef(0);

  const keep = (mine: Payment[]) => keepPayments([...payments().filter((payment) => !isMine(payment)), ...mine]);
  const note = () => keep([{ businessOrderNo, cashier, subject }]);
  // A deposit can be paid nowhere else: should the app end here, the next start leads back to it.
  const isDeposit = cashier.routerForm === 'DriverSourceMain';
  useOnce(() => void (isDeposit && !isOld && note()));

  return {
    sent() {
      attempts.current++;
      return note();
    },
    refused() {
      attempts.current--;
      if (!attempts.current && !isOld && !isDeposit) void keep([]);
    },
    /** Nobody knows yet. Another payment under way comes first at the next start. */
    open: () => keep(payments().filter(isMine)),
    ended: () => keep(subject ? [{ businessOrderNo, subject }] : []),
    /** Whoever leaves the cashier has seen how it stands, unless another app may still be paying. */
    left() {
      if (!attempts.current && (!isOld || cashier.initialViewName)) void keep([]);
    },
  };
}
