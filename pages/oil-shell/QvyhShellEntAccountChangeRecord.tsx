/*
 * Connects the shared card history page to the Shell list, and opens the detail page for a change.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { CardBalanceHistoryPage } from '@/business/oil';

/**
 * The values don't follow the order of the options: 核销 is 4 and 企业收回余额 is 3.
 */
const typeOptions = [
  { name: '拨油', val: 1 },
  { name: '拨油退回', val: 2 },
  { name: '核销', val: 4 },
  { name: '企业收回余额', val: 3 },
  { name: '核销退款', val: 5 },
];

/** The balance history of a Shell card. */
export function QvyhShellEntAccountChangeRecord({ route }: ScreenProps<'QvyhShellEntAccountChangeRecord'>) {
  // `driverInfo` is the whole card, as the card lists pass it.
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  return (
    <CardBalanceHistoryPage
      title="油卡明细"
      {...lists.shell.queryUserAccountChange}
      typeOptions={typeOptions}
      enterpriseId={enterpriseId}
      userAccountId={userAccountId}
      openBalanceChange={(change) => goTo('QvyhShellEntAccountDetail', change)}
    />
  );
}
