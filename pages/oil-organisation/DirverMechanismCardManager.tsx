/*
 * Sets up the shared card page for the cards of one organisation. The page gets a single unnamed
 * tab, the filter sections and a function that turns the search and the selection into request
 * fields. Its callbacks open the allocation form, a card's records or the page for its holder. The
 * enterprise from the route params is handed on to the forms for new cards and allocations.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo, type ScreenProps } from '@/app/navigation';
import { balanceOrderSection, SubCardPage } from '@/business/oil';

import { organisationCardServices } from './services';

const routeFrom = 'DirverMechanismCardManager'; // sic

/** Lets an organisation's administrator manage its cards. */
export function DirverMechanismCardManager({ route }: ScreenProps<'DirverMechanismCardManager'>) {
  const { currentEnterprise } = route.params;
  // Without this id, the spread in the tab adds nothing, so the tab has no list source and can't
  // load cards without an organisation.
  const { organizationId } = currentEnterprise;
  return (
    <SubCardPage
      action={{
        text: '新增油卡',
        icon: 'iconAddBlueBg',
        onClick: () => goTo('DriverOrgAddOilCrad', { routeFrom, currentEnterprise, type: 'driver' }),
      }}
      tabs={[
        {
          name: '',
          code: 2,
          placeholder: '搜索卡号/姓名/手机号',
          ...(organizationId && lists.organisation.pageUserAccount),
        },
      ]}
      sections={sections}
      actionText="搜索"
      unconfirmedSelection="send"
      toRequestFields={({ text, tab, selection }) => ({
        distributionState: selection?.distributionState ?? '',
        state: selection?.state ?? '',
        orderByType: selection?.orderByType ?? '',
        ...(selection?.balance ?? { minBalance: '', maxBalance: '' }),
        authorizeUserOrCardNo: text,
        organizationId,
        cardType: tab.code,
      })}
      title="机构油卡"
      noHolderText="暂未分配"
      formatCount={(count) => `油卡总数：${count}`}
      emptyText="您暂时还没有油卡哦~"
      recallDestinationText="机构账户中"
      services={organisationCardServices}
      openAllocationForm={(card) => goTo('DriverOrgTransfer', { card, routeFrom, currentEnterprise, oilType: 'one' })}
      openRecords={(cardInfo) => goTo('DirverOrgAccountRecord', { cardInfo })}
      getHolderPressHandler={(item) => () => goTo('DriverOrgAllocator', { type: 'edit', item })}
    />
  );
}

/**
 * The keys are the names by which toRequestFields reads the selection, so they must change
 * together. The values of options are sent unchanged, and an empty string stands for no choice.
 * The balance has no options, because its selection is a range with minBalance and maxBalance.
 */
const sections = {
  balance: { title: '油卡余额', unit: '元' },
  orderByType: balanceOrderSection,
  distributionState: {
    title: '油卡使用人',
    options: [
      { name: '已分配', val: '2' },
      { name: '未分配', val: '1' },
    ],
  },
  state: {
    title: '油卡状态',
    options: [
      { name: '启用', val: '1' },
      { name: '禁用', val: '2' },
    ],
  },
};
