import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Button, type ListHandle, QVHeader, QVListView, SearchFilterBar, showResult, withProgress } from '@/common';

import { type Organisation, toggledStateOf } from './organisations';
import { BalanceRecallModal } from './parts/BalanceRecallModal';
import { OrganisationListItem } from './parts/OrganisationListItem';

/** The organisations among which the company divides its fuel account. */
export function OilPlatFormOrgManageList() {
  const listRef = useRef<ListHandle<Organisation>>(null);
  const [organizationName, setOrganizationName] = useState('');
  const [dialogOrganisation, setDialogOrganisation] = useState<Organisation>();
  /**
   * Updates the organisation in the recall dialog. The dialog stays open if the platform refuses the recall, perhaps
   * because the balance has changed.
   */
  function updateDialogOrganisation() {
    const rows = listRef.current?.state.dataSource;
    setDialogOrganisation(
      (previous) => previous && rows?.find(({ organizationId }) => organizationId === previous.organizationId),
    );
  }

  function confirmStateChange(organisation: Organisation) {
    const state = toggledStateOf(organisation);
    showMessageBox({
      title: '温馨提醒',
      text: state.code === 2 ? '确定禁用' : '确定启用',
      okText: '确定',
      cancelText: '取消',
      okFn: async () => {
        const { organizationId } = organisation;
        const updateState = () => api.fuel.organizationUpdateState({ organizationId, state });
        const reply = await withProgress('提交中...', updateState);
        showResult(reply, '操作成功');
      },
    });
  }
  return (
    <View style={styles.page}>
      <QVHeader title="机构管理" />
      <SearchFilterBar placeholder="搜索机构名称" onChange={setOrganizationName} />
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...lists.organisation.pageOrganization}
          keyProps="organizationId"
          params={{ organizationName }}
          waitForAllRows
          onDataReached={updateDialogOrganisation}
          renderRow={(organisation) => (
            <OrganisationListItem
              organisation={organisation}
              onAdministratorPress={() => goTo('OilPlatFormOrgManagerSet', { orgInfo: organisation })}
              buttons={[
                ['余额收回', () => setDialogOrganisation(organisation)],
                ['充值', () => goTo('OilPlatFormOrgManageRecharge', { orgInfo: organisation })],
                ['明细', () => goTo('EntOrgAccountList', { item: organisation })],
              ]}
              onToggle={() => confirmStateChange(organisation)}
            />
          )}
          emptyText="暂无相关机构噢~"
          emptyImg="empty01"
          // Let the user scroll the last card out from under the button.
          renderFooter={() => <View style={styles.listFooter} />}
        />
      </View>
      <Button.Submit
        text="新增机构"
        icon={{ picture: 'iconAddCircleWhite' }}
        onClick={() => goTo('OilPlatFormOrgManageAdd')}
        boxStyle={styles.addButton}
        btnTextStyle={styles.addButtonText}
      />
      {dialogOrganisation ? (
        <BalanceRecallModal organisation={dialogOrganisation} onClose={() => setDialogOrganisation(undefined)} />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  listFooter: { height: px2dp(100) },
  addButton: {
    position: 'absolute',
    bottom: px2dp(48),
    alignSelf: 'center',
    width: px2dp(280),
    height: px2dp(88),
    borderRadius: px2dp(44),
  },
  addButtonText: { fontSize: px2dp(30) },
});
