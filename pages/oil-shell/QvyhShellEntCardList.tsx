/*
 * Configures the shared sub-card page with two tabs, its filters and the pages it opens. The
 * search text goes into one keyword field, chosen by tab: with code 2 it becomes `appUserKeyWord`
 * and `appCarKeyWord` is null, with code 1 the reverse. `orderByType` is 1 until the user confirms
 * a filter; after that, no chosen order means null. The holder can be pressed only on cards whose
 * organisation is 总部.
 */
import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { balanceOrderSection, cardStateSection, SubCardPage } from '@/business/oil';
import { cache } from '@/common';

/**
 * Goes to the allocation form, which hands it on to `AllocationPage`.
 */
const routeFrom = 'QvyhShellEntCardList';

/** The sub-cards of the company's Shell account: drivers' and vehicles' cards. */
export const QvyhShellEntCardList = () => (
  <SubCardPage
    action={{
      text: '批量拨油',
      icon: 'iconPiliangBlue', // sic
      // No card is passed, so the form lets the user select several and sends a batch. `cur: 0`
      // draws on the normal account, not the internal one.
      onClick: () => goTo('QvyhShellEntOilTransfer', { routeFrom, oilType: 'more', cur: 0 }),
    }}
    tabs={[
      {
        name: '司机油卡',
        code: 2,
        placeholder: '搜索卡号/姓名/手机号',
        ...lists.shell.pageDriverAccount,
      },
      {
        name: '车辆油卡',
        code: 1,
        placeholder: '搜索车牌号/姓名/手机号',
        ...lists.shell.pageCarAccount,
      },
    ]}
    tabStorageKey={cache.OIL_CARD_TAB_CODE_ENT}
    sections={{
      balance: { title: '油卡余额', unit: '元', appliesWhileTyping: true },
      orderByType: { ...balanceOrderSection, preventsDeselect: true },
      state: { ...cardStateSection, preventsDeselect: true },
    }}
    toRequestFields={({ text, tab, tabIndex, selection, isFilterConfirmed }) => ({
      current: tabIndex,
      selectType: tab.code,
      appUserKeyWord: (tab.code === 2 && text) || null,
      appCarKeyWord: (tab.code === 1 && text) || null,
      entAccountType: null,
      distributionState: null,
      state: selection?.state ?? null,
      orderByType: selection?.orderByType ?? (isFilterConfirmed ? null : 1),
      ...(selection?.balance ?? { minBalance: '', maxBalance: '' }),
    })}
    formatLowBalanceWarning={({ code }, count) => `${code === 1 ? '车辆' : '司机'}油卡余额预警：${count}张`}
    label="卡号"
    balanceLabel="余额 "
    services={api.energy}
    openAllocationForm={(card) => goTo('QvyhShellEntOilTransfer', { card, routeFrom, oilType: 'one', cur: 0 })}
    openRecords={(driverInfo) => goTo('QvyhShellEntAccountChangeRecord', { driverInfo })}
    getHolderPressHandler={(item) =>
      item.organizationName === '总部'
        ? () => goTo('QvyhShellEntChargeDriverOil', { userAccountId: item.userAccountId, item })
        : undefined
    }
  />
);
