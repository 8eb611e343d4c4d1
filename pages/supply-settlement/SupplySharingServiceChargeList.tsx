/*
 * Lists service-fee bills with the same card wording for both roles, since the role goes only to
 * `BillPage`. A bill without a settlement time passes undefined, which makes `BillCard` drop the
 * line instead of showing a label without a date. The action opens the waybills of the bill by its
 * id.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';

import { BillCard } from './parts/BillCard';
import { BillPage } from './parts/BillPage';
import { useCompanyRole } from './settlements';

/** The bills for the service fees that a company has paid. */
export const SupplySharingServiceChargeList = ({ route }: ScreenProps<'SupplySharingServiceChargeList'>) => (
  <BillPage
    companyRole={useCompanyRole(route.params.routerFrom)}
    {...lists.supply.pageWaybillServiceBill}
    totalTitle="已结算总服务费（元）"
    renderRow={(bill) => (
      <BillCard
        bill={bill}
        partyText={`收款方：${bill.enterpriseName ?? ''}`}
        caption="已付服务费"
        time={bill.settlementTime ? `账单支付时间：${bill.settlementTime}` : undefined}
        actions={[
          {
            text: '服务费详情',
            variant: 'soft',
            onClick: () => goTo('SupplySharingServiceChargeSingle', { id: bill.id }),
          },
        ]}
      />
    )}
  />
);
