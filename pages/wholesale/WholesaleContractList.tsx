/*
 * Lists the company's contracts, opens one for signing and offers an application when there is
 * none. Opening a contract passes through a chain of checks: the platform must have signed, the
 * user must be the administrator, and the company must be authorised. The first check that fails
 * ends the attempt with a message. The list loads again when an application announces a change,
 * and pending signature reports are retried when the page gains focus.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo, showMessageBox, tip, useDeviceEvent, useOnFocus } from '@/app/navigation';
import { requireData } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, listCard, px2dp } from '@/app/theme';
import { _, BottomSubmitBar, type ListHandle, QVListView, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import type { Contract } from './apiTypes';
import { retrySignatureReports } from './signatures';

/** The state of a contract that the platform has not signed yet. The platform signs first. */
const unsignedByPlatformCode = 1;
/**
 * The authorisation check and the signing page must get the same value, so both take it from here.
 */
const signType = 2;

/**
 * An empty or missing time shows as `--`. The row stays tappable in each state, and `openContract`
 * decides what a tap leads to.
 */
function ContractRow({ contract, onOpen }: { contract: Contract; onOpen: () => unknown }) {
  return (
    <Touchable accessibilityRole="button" onPress={onOpen} style={styles.row}>
      <Picture name="iconContractWhite" />
      <View style={styles.textColumn}>
        <Text style={styles.name}>{contract.contractName}</Text>
        <Text style={styles.time}>{`签署时间：${contract.updateTime || '--'}`}</Text>
      </View>
      <Text style={styles.state}>{contract.state?.name}</Text>
    </Touchable>
  );
}

/**
 * Lists the contracts under which a company buys fuel. A company without a contract can apply for one. Only the
 * company's administrator can sign.
 */
export const WholesaleContractList = observer(function WholesaleContractList() {
  const { userBaseInfo, enterpriseInfo } = useStore().userStore;
  // The default keeps the id a string for the requests below while the store has no company.
  const { enterpriseId = '' } = enterpriseInfo;
  const listRef = useRef<ListHandle>(null);
  // Starts as false, so the button to apply stays hidden until the list has reported its data and
  // a company with a contract is not invited to apply again.
  const [canApply, setCanApply] = useState(false);
  useDeviceEvent('refrasWholesaleContractList', () => listRef.current?._init());
  useOnFocus(retrySignatureReports);

  // The checks run from cheap to costly: the state is already in the row, while the other two each
  // need a request. The administrator is looked up on every tap, not kept, so a change of
  // administrator takes effect at once.
  async function openContract({ id, contractId, state }: Contract) {
    if (state?.code === unsignedByPlatformCode) return tip('等待平台签署');
    const adminReply = await requireData(api.user.queryEnterpriseAdmin(enterpriseId));
    if (!adminReply.success) return tip(adminReply.msg);
    // A user who is not the administrator cannot go on, but is offered a call to the number that
    // came with the same reply.
    if (adminReply.data.userId !== userBaseInfo.userId) {
      return showMessageBox({
        title: '提示',
        text: '您不是当前企业管理员，点击拨号按钮联系当前企业管理员',
        okText: '拨号',
        cancelText: '取消',
        isClickBg: false,
        okFn: () => _.callPhone(adminReply.data.mobile),
      });
    }
    // The platform's own message explains a refusal. The dialog gets no cancel text, as there is
    // nothing to choose.
    const authorizationReply = await api.wholesale.checkAuthorize(enterpriseId, signType);
    if (!authorizationReply.success)
      return showMessageBox({ title: '提示', text: authorizationReply.msg, okText: '确定', isClickBg: false });
    // `contractNo` is filled from `contractId`, while `id` is the id of the list entry. They are
    // separate values and must not be exchanged.
    goTo('WholesaleContractSign', { signRequisiteData: { enterpriseId, contractNo: contractId, signType, id } });
  }

  // The list reports its data after loading, and that sets `canApply`: null or an empty array
  // gives true, one contract gives false. The single space as `noMoreText` leaves the end of the
  // list without visible words.
  return (
    <View style={styles.page}>
      <View style={styles.list}>
        <QVListView
          ref={listRef}
          {...lists.wholesale.contractList}
          isPagination={false}
          noMoreText=" "
          onDataReached={({ data }) => setCanApply(!(data as Contract[] | null)?.length)}
          renderRow={(contract) => <ContractRow contract={contract} onOpen={() => openContract(contract)} />}
          emptyText="暂未签署合同"
          emptyImg="empty29"
        />
      </View>
      {canApply ? <BottomSubmitBar title="签订合同申请" onSubmit={() => goTo('WholesaleContractAdd')} /> : null}
    </View>
  );
});

/**
 * `list` takes the height that remains, so the button to apply sits below it. `textColumn` does
 * the same for the width and pushes the state to the right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  list: { flex: 1 },
  row: { ...listCard, flexDirection: 'row', alignItems: 'center', gap: px2dp(20), padding: px2dp(24) },
  textColumn: { flex: 1, gap: px2dp(8) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
  time: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  state: { fontSize: px2dp(26), color: Colors.primary4 },
});
