import type { ScreenProps } from '@/app/navigation';
import { CardPickPage } from '@/common/oil';

import { loadCards } from './services';

/** The cards of an organisation that get money in one allocation. */
export function DriverOrgSelectCard({ route }: ScreenProps<'DriverOrgSelectCard'>) {
  const { cardList, currentEnterprise } = route.params;
  return (
    <CardPickPage
      cardList={cardList}
      form="DriverOrgTransfer"
      tabs={[{ name: '', code: 2, placeholder: '输入姓名/卡号搜索' }]}
      load={(_, search) => loadCards(search, currentEnterprise.organizationId)}
      keyOf={({ userAccountId }) => userAccountId}
      briefOf={({ authorizeName }) => authorizeName || '无使用人'}
    />
  );
}
