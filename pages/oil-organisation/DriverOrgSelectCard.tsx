import type { ScreenProps } from '@/app/navigation';
import { CardPickPage } from '@/business/oil';

import { loadCards } from './services';

/** Lets the user select which of an organisation's cards receive money in one allocation. */
export function DriverOrgSelectCard({ route }: ScreenProps<'DriverOrgSelectCard'>) {
  const { cardList, currentEnterprise } = route.params;
  return (
    <CardPickPage
      cardList={cardList}
      form="DriverOrgTransfer"
      tabs={[{ name: '', code: 2, placeholder: '输入姓名/卡号搜索' }]}
      load={(_, search) => loadCards(search, currentEnterprise.organizationId)}
      keyOf={({ userAccountId }) => userAccountId}
      searchesAtOnce
      noneText="未搜索到相关结果"
      briefOf={({ authorizeName }) => authorizeName || '无使用人'}
    />
  );
}
