/*
 * Shows the companies from `userStore` and lets the user leave one after a confirmation.
 * `getEnterpriseList` fills the list, whether a data change, a reload by the user or a retry calls
 * it. Leaving a company doesn't edit the list here, so the row disappears only with the next load.
 * `observer` renders the page again when the list or its state changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { api } from '@/app/api';
import { runInBackground, showMessageBox, tip, useOnDataChange } from '@/app/navigation';
import { type Enterprise, toPlatformIdentity, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { EnterpriseRow } from '@/business/enterprise/EnterpriseRow';
import { Button, LoadFailed, Loading, QVEmpty } from '@/common';
import { PagedList } from '@/common/lists/PagedList';
import { iconAssets } from '@/images';

/** Lists the user's companies, each with a button to leave it. */
export const TeamManagement = observer(function TeamManagement() {
  const { userStore } = useStore();
  const { enterpriseListState: state, getEnterpriseList } = userStore;

  useOnDataChange(() => runInBackground(getEnterpriseList));

  async function leaveEnterprise(enterpriseId: string) {
    // Compared before the request, because the current company could change while the reply is on
    // its way.
    const isCurrent = enterpriseId === userStore.enterpriseInfo.enterpriseId;
    const reply = await api.user.quitEnterprise({ enterpriseId, type: toPlatformIdentity(userStore).role });
    // After a refusal the user is still a member, so the current company must stay.
    if (!reply.success) return tip(reply.msg);
    // Without an argument, this clears the current company. Leaving any other company must not do
    // that.
    if (isCurrent) userStore.setEnterpriseInfo();
  }

  // The row's id is bound here, so the confirmation applies to the company whose button was
  // tapped.
  const confirmLeaving = (enterpriseId: string) =>
    showMessageBox({
      title: '温馨提醒',
      text: '确定退出企业？',
      okText: '确定',
      cancelText: '取消',
      okFn: () => leaveEnterprise(enterpriseId),
    });

  // Only audit code 1 gets the green tag. Any other code, or no audit state at all, gets the grey
  // one.
  const renderRow = (enterprise: Enterprise) => (
    <EnterpriseRow
      enterprise={enterprise}
      tag={enterprise.auditState?.code === 1 ? iconAssets.iconCaveatLongGreen : iconAssets.iconCaveatLongGray}
      right={
        <Button.Submit
          text="退出"
          onClick={() => confirmLeaving(enterprise.enterpriseId)}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      }
    />
  );

  // The content for an empty list depends on the load state, so that a load that is still running
  // or has failed is not mistaken for having no companies.
  return (
    <PagedList
      style={styles.page}
      rows={userStore.enterpriseList}
      keyOf={({ enterpriseId }) => enterpriseId}
      renderRow={renderRow}
      onReload={getEnterpriseList}
      empty={
        state === 'loading' ? (
          <Loading />
        ) : state === 'failed' ? (
          <LoadFailed reason={userStore.enterpriseListRefusalReason} onRetry={getEnterpriseList} />
        ) : (
          <QVEmpty emptyImg="empty01" desc="您暂时还没有企业可以选择~" boxStyle={styles.empty} />
        )
      }
    />
  );
});

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.fill1 },
  empty: { marginTop: 96 },
  button: {
    width: 64,
    height: 32,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: Colors.danger3,
    backgroundColor: Colors.fill1,
  },
  buttonText: { fontSize: 13, color: Colors.danger4 },
});
