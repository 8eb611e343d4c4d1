import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { CardChangePage } from '@/business/oil';

const types = [
  { name: '拨油', val: 1 },
  { name: '拨油退回', val: 2 },
  { name: '核销', val: 4 },
  { name: '企业收回余额', val: 3 },
  { name: '核销退款', val: 5 },
];

/** The balance history of a Shell card. */
export function QvyhShellEntAccountChangeRecord({ route }: ScreenProps<'QvyhShellEntAccountChangeRecord'>) {
  const { enterpriseId, userAccountId } = route.params.driverInfo;
  return (
    <CardChangePage
      title="油卡明细"
      {...lists.shell.queryUserAccountChange}
      types={types}
      enterpriseId={enterpriseId}
      userAccountId={userAccountId}
      open={(change) => goTo('QvyhShellEntAccountDetail', change)}
    />
  );
}
