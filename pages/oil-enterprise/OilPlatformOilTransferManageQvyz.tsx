import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, tip, useDeviceEvent } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { balanceOrderSection, confirmSwitch, useOwnerSection } from '@/business/oil';
import { type ListHandle, QVHeader, QVListView, SearchFilterBar, withProgress } from '@/common';

import type { OwnStationAccount } from './ownCards';
import { OwnAccountCard } from './parts/OwnAccountCard';

const routeFrom = 'OilPlatformOilTransferManageQvyz';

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

const nothing = { nameOrMobile: null, cardType: null, status: null, enterpriseId: '', minBalance: '', maxBalance: '' };

/** The drivers' accounts for the platform's own stations. Accounts of other companies are read-only. */
export const OilPlatformOilTransferManageQvyz = observer(function OilPlatformOilTransferManageQvyz() {
  const { enterpriseId } = useStore().userStore.enterpriseInfo;
  const [params, setParams] = useState<object>({ ...nothing, accountOrderByType: 1 });
  const owners = useOwnerSection();
  const [switches, setSwitches] = useState(0);
  const list = useRef<ListHandle>(null);
  useDeviceEvent('refreshOilCardList', () => list.current?._init());

  function switchAccount(account: OwnStationAccount) {
    const isOn = account.status === 'N';
    confirmSwitch(isOn, '该油卡', async () => {
      const status = isOn ? 'Y' : 'N';
      const reply = await withProgress('提交中...', () => api.energy.carwonerUpdate({ id: account.id, status }));
      if (!reply.success) return tip(reply.msg);
      // Update the row at once, because reloading the list may take a while or fail.
      account.status = status;
      setSwitches((previous) => previous + 1);
    });
  }
  const row = (account: OwnStationAccount) => (
    <OwnAccountCard
      account={account}
      isOurs={account.legalCustId === enterpriseId}
      onSwitch={() => switchAccount(account)}
      onTransfer={() => goTo('BalanceTransferQvyz', { item: account })}
      onAllocate={() => goTo('OilTransferQvyz', { card: account, routeFrom })}
      onRecords={() => goTo('DriverAccountChangeRecordQvyz', { accountCarownerId: account.id, item: account })}
    />
  );
  return (
    <View style={styles.page}>
      <QVHeader title="子卡管理" />
      {owners ? (
        <SearchFilterBar
          placeholder="搜索姓名/手机号"
          sections={{ ...sections, enterprise: { ...owners, collapsed: true } }}
          submitOnReset
          unconfirmedSelection="keep"
          onChange={(nameOrMobile, { balance, order = 1, status = null, enterprise = '' }) =>
            setParams({
              ...nothing,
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
        <QVListView<OwnStationAccount>
          ref={list}
          {...lists.energy.queryAccountList}
          params={params}
          extraData={switches}
          renderRow={row}
          emptyText="您暂时还没有司机噢~"
          emptyImg="empty01"
        />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill4 }, list: { flex: 1 } });
