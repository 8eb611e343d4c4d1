/*
 * Shows freight bills from either side of the payment. The role from the route parameter goes to
 * `BillPage` and also picks the wording of the title and the cards. Both actions of a card pass on
 * just the bill's id, and the voucher page uses it to load the pictures.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';

import { BillCard } from './parts/BillCard';
import { BillPage } from './parts/BillPage';
import { useCompanyRole } from './settlements';

/** The freight bills that a publisher has paid, or that were paid to a carrier. */
export function SupplySharingFreightSettleList({ route }: ScreenProps<'SupplySharingFreightSettleList'>) {
  const companyRole = useCompanyRole(route.params.routerFrom);
  // Every role other than `Publish` counts as the receiving side, and its cards name the payer
  // from `enterpriseNamePay`. A missing name leaves the label with nothing after the colon.
  const isPayer = companyRole === 'Publish';
  return (
    <BillPage
      companyRole={companyRole}
      {...lists.supply.pageWaybillFreightBill}
      totalTitle="已结算总运费（元）"
      partyTitle={isPayer ? '收款方' : '付款方'}
      renderRow={(bill) => (
        <BillCard
          bill={bill}
          partyText={isPayer ? `收款方：${bill.enterpriseName ?? ''}` : `付款方：${bill.enterpriseNamePay ?? ''}`}
          caption={isPayer ? '已付运费' : '应收运费'}
          time={`结算确认时间：${bill.settlementTime ?? ''}`}
          actions={[
            { text: '查看凭证', variant: 'plain', onClick: () => goTo('SupplySharingPaymentView', { id: bill.id }) },
            {
              text: '运费详情',
              variant: 'soft',
              onClick: () => goTo('SupplySharingFreightSettleSingle', { id: bill.id }),
            },
          ]}
        />
      )}
    />
  );
}
