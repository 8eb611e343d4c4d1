/*
 * Names the contract that follows from the vehicle's cooperation type and, on a press, asks the
 * platform to create it. The state in the reply then decides which page opens next. Until `data`
 * arrives, the heading and the note are shown without the card, so nothing can be signed yet.
 */
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, pushPage, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { Colors, px2dp } from '@/app/theme';
import { showFailure, Text } from '@/common';
import { Picture } from '@/images';

import type { ContractOrigin } from '../routes';
import type { VehicleRecord } from '../vehicleRecord';

import { ContractTypeCard } from './ContractTypeCard';

type ContractTypePanelProps = {
  data?: VehicleRecord;
  routerFrom?: ContractOrigin;
};

/** Shows which contract a vehicle needs, and lets the user start signing it. */
export function ContractTypePanel({ data: vehicle, routerFrom }: ContractTypePanelProps) {
  // A failed reply does not prove that nothing was created. `showFailure` therefore gets a way to
  // the contract list and a text saying that the contract may already exist.
  async function createContract() {
    const { cooperationType, carNo } = vehicle ?? {};
    const reply = await requireData(api.contract.createContract({ cooperationType, carNo }));
    if (!reply.success) return showFailure(reply, () => pushPage('ContractSYSList', {}), tip, '合同可能已经生成');
    const { data } = reply;
    // The three states exclude each other, so at most one page opens: state 2, for example, leads
    // to the QR code page. `routerFrom` is passed on each time, so the next page still knows where
    // signing began.
    if (data.state === 1) goTo('ContractDetail', { data, contractStatus: 2, routerFrom });
    if (data.state === 2) goTo('DriverContractQrCode', { contractStatus: 2, routerFrom, data });
    if (data.state === 4) goTo('ConTractPerfect', { routerFrom, data }); // sic
  }

  // `Number` lets both 3 and "3" count as a franchise. Any other value, including a missing one,
  // shows the joint-capacity texts.
  const isFranchise = Number(vehicle?.cooperationType) === 3;
  return (
    <View style={styles.panel}>
      <Text style={styles.heading}>您要签约的合同类型是</Text>
      {vehicle ? (
        <ContractTypeCard
          certType={isFranchise ? '车辆加盟' : '运力共建'}
          titleOne={isFranchise ? '带着车辆加盟公司来参与运输业务' : '与公司共同认购车辆并由公司负责营运管理'}
          onHandleCert={createContract}
        />
      ) : null}
      <View style={styles.noteHeader}>
        <View style={styles.divider} />
        <Picture name="iconQuestionGray" size={px2dp(32)} />
        <Text style={styles.noteTitle}>合同类型有误?</Text>
        <View style={styles.divider} />
      </View>
      <Text style={styles.note}>
        若签署的合同类型有误请联系物流企业确认车辆类型是否正确？不正确可进行调配，自营车签署运力共建合同，加盟车签署车辆加盟合同。
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: '100%', padding: px2dp(30) },
  heading: { marginVertical: px2dp(32), fontSize: px2dp(40), lineHeight: px2dp(56), fontWeight: 'bold' },
  noteHeader: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginTop: px2dp(60) },
  divider: { flex: 1, height: StyleSheet.hairlineWidth, backgroundColor: Colors.border2 },
  noteTitle: { fontSize: px2dp(26), color: Colors.text4 },
  note: { marginTop: px2dp(20), fontSize: px2dp(26), lineHeight: px2dp(40), color: Colors.text3 },
});
