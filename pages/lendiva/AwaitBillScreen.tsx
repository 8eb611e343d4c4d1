/*
 * Loads the driver's bill for the current company and shows two amounts that lead to more detailed
 * pages. The monthly amount is read from lendivaStore, while the other figures come from the
 * loaded bill. A payment event reloads the bill through the callback handed down by the screen.
 */
import { observer } from 'mobx-react-lite';

import { goTo, useBusEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { recordFrom, useServerData } from '@/common';

import type { DriverBill } from './apiTypes';
import { isOverdue, loadDriverBill } from './bills';
import { AmountSection } from './parts/AmountSection';
import { Card } from './parts/Card';
import { DataPage, withFallbackMessage } from './parts/DataPage';
import { useEnterpriseId } from './useEnterpriseId';

/** Shows what a driver owes this month and in total. */
export const AwaitBillScreen = observer(function AwaitBillScreen() {
  const enterpriseId = useEnterpriseId();
  const result = useServerData(withFallbackMessage(recordFrom(loadDriverBill)), enterpriseId);
  return <DataPage result={result}>{(bill) => <BillTotals bill={bill} onPaymentEnd={result.reload} />}</DataPage>;
});

/**
 * A component of its own, because it calls hooks, which must not be called directly in the render
 * callback given to DataPage. As an observer it also renders again when the monthly amount in the
 * store changes.
 */
const BillTotals = observer(function BillTotals({
  bill,
  onPaymentEnd,
}: {
  bill: DriverBill;
  onPaymentEnd: () => unknown;
}) {
  useBusEvent('onWxPaySuccess', onPaymentEnd);
  const monthAmount = useStore().lendivaStore.currentMonthBeRepayAmount;
  const { canPayAmount, allBeRepayAmount, allBeRepayInterestAmount, allBeRepayPrincipalAmount } = bill;
  // An undefined amount becomes NaN and counts as nothing due. With "300", the card shows 300 in
  // the highlight colour; with "0", it shows the bill's description in small type.
  const hasAmountDue = Number(monthAmount) > 0;
  // CompleteScreen reads these three fields from route.params.allStal, so the names here and there
  // must stay the same.
  const allStal = { allBeRepayAmount, allBeRepayInterestAmount, allBeRepayPrincipalAmount };
  return (
    <Card>
      <AmountSection
        title="本月待还(元)"
        isOverdue={isOverdue(bill.hasOverdue)}
        amount={hasAmountDue ? monthAmount : bill.descriptionForCurrent}
        hasSmallFont={!hasAmountDue}
        color={hasAmountDue ? Colors.primary4 : undefined}
        note="包括本月待还本金+利息+违约金（若有）"
        onPress={() => goTo('MonthScreen', { currentBeRepayAmount: bill.currentBeRepayAmount, canPayAmount })}
      />
      <AmountSection
        title="全部待还(元)"
        amount={Number(allBeRepayAmount) === 0 ? '无待还账单' : allBeRepayAmount}
        hasSmallFont={Number(allBeRepayAmount) === 0}
        note="包括剩余待还本金+利息+违约金（若有）"
        onPress={() => goTo('CompleteScreen', { allStal })}
      />
    </Card>
  );
});
