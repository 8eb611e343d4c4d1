import type { ScreenProps } from '@/app/navigation';
import { SelectCardsPage } from '@/business/oil';

import { loadOrganisationCards } from './services';

/** Lets the user select which of an organisation's cards receive money in one allocation. */
export function DriverOrgSelectCard({ route }: ScreenProps<'DriverOrgSelectCard'>) {
  const { cardList, currentEnterprise } = route.params;
  return (
    <SelectCardsPage
      cardList={cardList}
      formRoute="DriverOrgTransfer"
      tabs={[{ name: '', code: 2, placeholder: '输入姓名/卡号搜索' }]}
      loadCards={(_, search) => loadOrganisationCards(search, currentEnterprise.organizationId)}
      keyOf={({ userAccountId }) => userAccountId}
      searchesWhileTyping
      noResultsText="未搜索到相关结果"
      shortNameOf={({ authorizeName }) => authorizeName || '无使用人'}
    />
  );
}
