/*
 * Lists drivers' accounts with a search and filter bar, and lets the user enable or disable an
 * account, transfer its balance, allocate money or open its records. Each filter change builds a
 * complete new `params` object, which the list uses for its request. After a state change the row
 * is updated in place and a counter tells the list to redraw. The device event
 * `refreshOilCardList` lets other pages restart the list through its ref.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import type { ListParams } from '@/app/api/apiTypes';
import { lists } from '@/app/api/tables/lists';
import { goTo, tip, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { balanceOrderSection, confirmCardStateChange, useEnterpriseSection } from '@/business/oil';
import { type ListHandle, QVHeader, QVListView, SearchFilterBar, withProgress } from '@/common';

import { PlatformStationAccountCard } from './parts/PlatformStationAccountCard';
import type { OwnStationAccount } from './platformStationCards';

const routeFrom = 'OilPlatformOilTransferManageQvyz';

/**
 * The keys are the names under which `onChange` receives the selection, so renaming one means
 * changing the destructuring there too.
 */
const sections = {
  balance: { title: '账户余额', unit: '元' },
  order: balanceOrderSection,
  status: {
    title: '账户状态',
    options: [
      { name: '启用', val: 'N' },
      { name: '禁用', val: 'Y' },
    ],
  },
} as const;

/**
 * Spread first whenever params are built, so that a cleared filter falls back to its empty value.
 * The selected balance comes last and overwrites the two balance limits.
 */
const emptyFilter = {
  nameOrMobile: null,
  cardType: null,
  status: null,
  enterpriseId: '',
  minBalance: '',
  maxBalance: '',
};

/** The drivers' accounts for the platform's own stations. Accounts of other companies are read-only. */
export const OilPlatformOilTransferManageQvyz = observer(function OilPlatformOilTransferManageQvyz() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  // Starts with order 1, the same default that `onChange` uses when no order is selected.
  const [params, setParams] = useState<ListParams<'energy.queryAccountList'>>({
    ...emptyFilter,
    accountOrderByType: 1,
  });
  const enterpriseSection = useEnterpriseSection();
  // Its value has no meaning; only the change matters, since it is the list's `extraData`.
  const [toggleCount, setToggleCount] = useState(0);
  const listRef = useRef<ListHandle>(null);
  useDeviceEvent('refreshOilCardList', () => listRef.current?._init());

  // Asks for confirmation, sends the opposite state and then updates the row. For an account with
  // status 'N' (enabled), 'Y' is sent and stored, and the counter goes up by one. A refusal shows
  // the server's message and leaves the row as it was.
  function confirmStateChange(account: OwnStationAccount) {
    const isEnabled = account.status === 'N';
    confirmCardStateChange(isEnabled, '该油卡', async () => {
      const status = isEnabled ? 'Y' : 'N';
      const reply = await withProgress('提交中...', () => api.energy.carwonerUpdate({ id: account.id, status }));
      if (!reply.success) return tip(reply.msg);
      // Update the row at once, because reloading the list may take a while or fail.
      account.status = status;
      // The account object is changed in place, so the list would see the same data as before. The
      // new count makes it draw its rows again.
      setToggleCount((previous) => previous + 1);
    });
  }
  // An account belongs to the user's own company if its `legalCustId` equals the id of the
  // enterprise in the store.
  const renderAccount = (account: OwnStationAccount) => (
    <PlatformStationAccountCard
      account={account}
      isOwnCompanyAccount={account.legalCustId === enterpriseId}
      onToggle={() => confirmStateChange(account)}
      onTransfer={() => goTo('BalanceTransferQvyz', { item: account })}
      onAllocate={() => goTo('OilTransferQvyz', { card: account, routeFrom })}
      onOpenRecords={() => goTo('DriverAccountChangeRecordQvyz', { accountCarownerId: account.id, item: account })}
    />
  );
  // The filter bar waits for the enterprise section, but the list does not: it starts with the
  // initial params.
  return (
    <View style={styles.page}>
      <QVHeader title="子卡管理" />
      {enterpriseSection ? (
        <SearchFilterBar
          placeholder="搜索姓名/手机号"
          sections={{ ...sections, enterprise: { ...enterpriseSection, startsCollapsed: true } }}
          submitOnReset
          unconfirmedSelection="keep"
          onChange={(nameOrMobile, { balance, order = 1, status = null, enterprise = '' }) =>
            setParams({
              ...emptyFilter,
              nameOrMobile,
              accountOrderByType: order,
              status,
              enterpriseId: enterprise,
              ...balance,
            })
          }
        />
      ) : null}
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...lists.energy.queryAccountList}
          params={params}
          extraData={toggleCount}
          renderRow={renderAccount}
          emptyText="您暂时还没有司机噢~"
          emptyImg="empty01"
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, list: { flex: 1 } });
