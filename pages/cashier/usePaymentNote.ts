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
  const attempts = useRef(Number(isOld));

  const keep = (mine: Payment[]) => keepPayments([...payments().filter((payment) => !isMine(payment)), ...mine]);
  function sent() {
    attempts.current++;
    return keep([{ businessOrderNo, cashier, subject }]);
  }
  useOnce(() => {
    // A deposit can be paid nowhere else: should the app end here, the next start leads back to it.
    if (cashier.routerForm === 'DriverSourceMain' && !isOld) void sent();
  });

  return {
    sent,
    refused() {
      attempts.current--;
      if (!attempts.current) void keep([]);
    },
    /** Nobody knows yet. Another payment under way comes first at the next start. */
    open: () => keep(payments().filter(isMine)),
    ended: () => keep(subject ? [{ businessOrderNo, subject }] : []),
    /** Whoever leaves the cashier has seen how it stands. */
    left() {
      if (!isOld || cashier.initialViewName) void keep([]);
    },
  };
}
