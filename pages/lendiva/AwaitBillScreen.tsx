import { observer } from 'mobx-react-lite';

import { goTo, useBusEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { toRecordReply } from '@/common';

import { askDriverBill, type DriverBill, isOverdue } from './bills';
import { AmountSection } from './parts/AmountSection';
import { Card } from './parts/Card';
import { LoadedPage } from './parts/LoadedPage';
import { useEnterpriseId } from './useEnterpriseId';

/** Shows what a driver owes this month and in total. */
export const AwaitBillScreen = observer(function AwaitBillScreen() {
  const enterpriseId = useEnterpriseId();
  return (
    <LoadedPage load={() => toRecordReply(askDriverBill(enterpriseId))} about={enterpriseId}>
      {(bill, reload) => <Sums bill={bill} onPaid={reload} />}
    </LoadedPage>
  );
});

const Sums = observer(function Sums({ bill, onPaid }: { bill: DriverBill; onPaid: () => unknown }) {
  useBusEvent('onWxPaySuccess', onPaid);
  const month = useStore().lendivaStore.currentMonthBeRepayAmount;
  const { canPayAmount, allBeRepayAmount, allBeRepayInterestAmount, allBeRepayPrincipalAmount } = bill;
  const isDue = Number(month) > 0;
  const allStal = { allBeRepayAmount, allBeRepayInterestAmount, allBeRepayPrincipalAmount };
  return (
    <Card>
      <AmountSection
        title="本月待还(元)"
        isOverdue={isOverdue(bill.hasOverdue)}
        amount={isDue ? month : bill.descriptionForCurrent}
        isPlain={!isDue}
        color={isDue ? Colors.primary4 : undefined}
        note="包括本月待还本金+利息+违约金（若有）"
        onPress={() => goTo('MonthScreen', { currentBeRepayAmount: bill.currentBeRepayAmount, canPayAmount })}
      />
      <AmountSection
        title="全部待还(元)"
        amount={Number(allBeRepayAmount) === 0 ? '无待还账单' : allBeRepayAmount}
        isPlain={Number(allBeRepayAmount) === 0}
        note="包括剩余待还本金+利息+违约金（若有）"
        onPress={() => goTo('CompleteScreen', { allStal })}
      />
    </Card>
  );
});
