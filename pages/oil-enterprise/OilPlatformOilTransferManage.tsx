/*
 * Configures the shared sub-card page for PetroChina cards, with one tab for drivers (code 2) and
 * one for vehicles (code 1). The search text goes into the keyword field of the current tab, while
 * the other keyword is null, as is an empty search. The order defaults to 1 until a filter is
 * confirmed; after that, a missing order is sent as null. Cards of the head office can be managed,
 * and only those that are not vehicle cards open a holder page when pressed.
 */
import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { balanceOrderSection, cardStateSection, isVehicleCard, SubCardPage } from '@/business/oil';
import { cache } from '@/common';

import { belongsToHeadOffice, petroChinaServices } from './petroChinaCards';

/**
 * Sent along with both kinds of allocation, so that the allocation page knows which page it was
 * opened from.
 */
const routeFrom = 'OilPlatformOilTransferManage';

/** The sub-cards of the company's PetroChina account: drivers' and vehicles' cards. */
export const OilPlatformOilTransferManage = () => (
  <SubCardPage
    action={{
      text: '批量拨油',
      icon: 'iconPiliangBlue', // sic
      // No `card` is passed here, and this is what makes the allocation page send a batch. The
      // form for a single card passes one.
      onClick: () => goTo('OilPlatformOilTransfer', { routeFrom, oilType: 'more' }),
    }}
    tabs={[
      {
        name: '司机油卡',
        code: 2,
        placeholder: '搜索卡号/姓名/手机号/机构名称',
        ...lists.fuel.pageDriverAccount,
      },
      {
        name: '车辆油卡',
        code: 1,
        placeholder: '搜索车牌号/姓名/手机号',
        ...lists.fuel.pageCarAccount,
      },
    ]}
    tabStorageKey={cache.OIL_CARD_TAB_CODE}
    sections={{
      balance: { title: '油卡余额', unit: '元', appliesWhileTyping: true },
      orderByType: { ...balanceOrderSection, preventsDeselect: true },
      state: { ...cardStateSection, preventsDeselect: true },
      distributionState: {
        title: '是否分配',
        preventsDeselect: true,
        options: [
          { name: '已分配', val: 2 },
          { name: '未分配', val: 1 },
        ],
      },
    }}
    toRequestFields={({ text, tab, tabIndex, selection, isFilterConfirmed }) => ({
      cur: tabIndex,
      cardType: tab.code,
      appUserKeyWord: (tab.code === 2 && text) || null,
      appCarKeyWord: (tab.code === 1 && text) || null,
      state: selection?.state ?? null,
      distributionState: selection?.distributionState ?? null,
      orderByType: selection?.orderByType ?? (isFilterConfirmed ? null : 1),
      ...(selection?.balance ?? { minBalance: '', maxBalance: '' }),
    })}
    formatLowBalanceWarning={({ code }, count) => code === 1 && `车辆油卡余额预警：${count}张`}
    balanceLabel="余额 "
    services={petroChinaServices}
    canManage={belongsToHeadOffice}
    openAllocationForm={(card) => goTo('OilPlatformOilTransfer', { card, routeFrom, oilType: 'one' })}
    openRecords={(driverInfo) => goTo('DriverAccountChangeRecord', { driverInfo })}
    getHolderPressHandler={(item) =>
      belongsToHeadOffice(item) && !isVehicleCard(item)
        ? () => goTo('ChargeDriverOil', { userAccountId: item.userAccountId, item })
        : undefined
    }
  />
);
