/*
 * Draws one driven vehicle with its company, plates, tags and action buttons. `getVehicleActions`
 * decides from the vehicle and the user's `custId` which buttons appear; the card only maps each
 * action to a caption, a look and a handler. Viewing and signing first ask the platform and then
 * navigate, while unbinding asks for confirmation and leaves the work to the parent.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import type { DrivenVehicle } from '@/business/vehicles/drivenVehicle';
import { Button, QVTag, Text, Touchable } from '@/common';
import { Picture } from '@/images';

import { getVehicleActions, type VehicleAction } from '../drivenVehicle';

/**
 * `deleteCustCar` gets the whole vehicle. The card does not remove itself, so the parent has to
 * update its list.
 */
type DriveVehicleCardProps = { detail: DrivenVehicle; deleteCustCar: (vehicle: DrivenVehicle) => unknown };

/**
 * The `Record` type makes the compiler demand a caption whenever `VehicleAction` gains a member.
 */
const actionLabels: Record<VehicleAction, string> = {
  unbind: '解绑车辆',
  view: '查看合同',
  sign: '签订合同',
  renew: '续签合同',
};
/**
 * Caption and colour by `cooperationType`. The `undefined` in the type forces a lookup to handle
 * the types that have no badge.
 */
const cooperationBadges: Record<number, [string, string] | undefined> = {
  1: ['(自营)', Colors.primary4],
  3: ['(加盟)', '#FF8916'],
};

/**
 * `data` in the reply is the contract's URL itself, so it is combined with the number into the
 * object that the contract page receives. On failure the user gets the message and stays here.
 */
async function viewContract({ contractNo = '' }: DrivenVehicle) {
  const reply = await requireData(api.contract.viewContract(contractNo));
  if (!reply.success) return tip(reply.msg);
  goTo('ContractDetail', { data: { contractNo, contractUrl: reply.data }, contractStatus: 4 });
}

/**
 * Signing is possible only if the company has enabled electronic contracts, so that is asked
 * first. A falsy `data` in a successful reply is a valid answer meaning "not enabled"; that is why
 * it leads to a dialog of its own and is not treated as a failure.
 */
async function openContractSigning(vehicle: DrivenVehicle) {
  const { cooperationType, enterpriseId } = vehicle;
  const reply = await api.contract.isOpenEnterpriseAnxinSign({ cooperationType });
  if (!reply.success) return tip(reply.msg);
  if (reply.data) goTo('CarContract', { data: vehicle, enterpriseId, routerFrom: 'DriverVehicleInfo', type: 'view' });
  else showMessageBox({ text: '当前企业并未开通电子合同签署服务，无法签订合同', okText: '我知道了' });
}

/** Shows a vehicle that the user drives, its contract, and the buttons for both. */
export const DriveVehicleCard = observer(function DriveVehicleCard({ detail, deleteCustCar }: DriveVehicleCardProps) {
  // Read during the render so that `observer` can track it and draw the buttons again when the
  // observed value changes.
  const { custId } = useStore().userStore.userBaseInfo;
  const { carId, carNo, trailerNo, cooperationType = 0, overdue, vlidEndDate } = detail;
  // Type 3 gives the franchise caption in orange. Type 2, or a missing type, which becomes 0,
  // finds no entry; the empty array then leaves both values undefined and no badge text appears.
  const [label, color] = cooperationBadges[cooperationType] ?? [];
  // Drops missing or empty values, so that no blank tag is drawn and the row disappears if neither
  // value is left.
  const tags = [detail.trailerType, detail.trailerLength].filter(Boolean);

  const confirmUnbind = () =>
    showMessageBox({
      title: '解绑确认',
      text: (
        <Text style={styles.dialogText}>
          确定要将车辆<Text style={styles.dialogPlate}>{carNo}</Text>解绑吗？
        </Text>
      ),
      okText: '确定',
      cancelText: '取消',
      // Runs only after confirmation, with the vehicle of the render in which the dialog was
      // opened.
      okFn: () => deleteCustCar(detail),
    });
  // There is no entry for `renew`, because renewing follows the same path as signing: the button
  // below looks up `sign` for it. A new action needs a handler here or a similar mapping there.
  const actionHandlers = {
    unbind: confirmUnbind,
    view: () => viewContract(detail),
    sign: () => openContractSigning(detail),
  };

  return (
    <View style={styles.card}>
      <View style={styles.header}>
        <Text numberOfLines={1} style={styles.enterprise}>
          {detail.enterpriseName}
        </Text>
        {Number(overdue) === 1 ? (
          <>
            <Picture name="iconWarningRed" size={px2dp(28)} />
            <Text style={styles.overdue}>{`合同过期 ${vlidEndDate ?? ''}`}</Text>
          </>
        ) : null}
      </View>
      <Touchable
        accessibilityRole="button"
        onPress={() => goTo('CarCerInfoEdit', { carId, carNo, trailerNo })}
        style={styles.plateRow}
      >
        <Text style={styles.plate}>
          {`${carNo || '--'} `}
          <Text style={[styles.smallText, { color }]}>{label}</Text>
          <Text style={styles.slash}>/</Text>
          <Text style={styles.smallText}>{` 挂车: ${trailerNo || '--'}`}</Text>
        </Text>
        <Picture name="iconRightBlack" size={px2dp(28)} />
      </Touchable>
      {tags.length ? (
        <View style={styles.tags}>
          {tags.map((tag) => (
            <QVTag key={tag} name={tag} />
          ))}
        </View>
      ) : null}
      <View style={styles.buttons}>
        {getVehicleActions(detail, custId).map((action) => {
          // Unbinding and viewing get the pale style, so that signing and renewing stand out.
          const isLight = action === 'unbind' || action === 'view';
          return (
            <Button.Submit
              key={action}
              text={actionLabels[action]}
              onClick={actionHandlers[action === 'renew' ? 'sign' : action]}
              boxStyle={[styles.button, isLight && styles.lightButton]}
              btnTextStyle={[styles.buttonText, isLight && styles.lightButtonText]}
            />
          );
        })}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  card: { margin: px2dp(24), marginBottom: 0, padding: px2dp(28), borderRadius: px2dp(16), backgroundColor: '#fff' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingBottom: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  enterprise: { flex: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
  overdue: { fontSize: px2dp(24), color: Colors.danger4 },
  plateRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: px2dp(24) },
  plate: { flex: 1, fontSize: px2dp(36), lineHeight: px2dp(50), fontWeight: 'bold', color: Colors.text6 },
  smallText: { fontSize: px2dp(26), fontWeight: '400', color: Colors.text4 },
  slash: { fontSize: px2dp(26), fontWeight: '400', color: '#cccccc' },
  tags: { flexDirection: 'row', gap: px2dp(12), marginTop: px2dp(16) },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: px2dp(16), marginTop: px2dp(24) },
  button: { width: px2dp(160), height: px2dp(60), borderRadius: px2dp(30) },
  buttonText: { fontSize: px2dp(26) },
  lightButton: { backgroundColor: Colors.primary1 },
  lightButtonText: { color: Colors.primary4 },
  dialogText: { fontSize: 15, lineHeight: 23, color: Colors.text5, textAlign: 'center' },
  dialogPlate: { color: Colors.warning4 },
});
