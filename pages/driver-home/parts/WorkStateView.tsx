/*
 * Turns a WorkState into what the driver sees: a loading sign, the dispatch queue, or a picture
 * with a message and at most one button. The texts stand in `stateMessages` and the handlers in
 * `buttonActions`, both looked up by the same state, so the two tables have to be kept in step.
 * The state is decided by the caller; only the choice between reloading and acting is made here.
 * Joining and leaving the queue both go through `homeData.sendDispatchStatus`.
 */
import { StyleSheet, View } from 'react-native';

import { goTo, showMessageBox } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { Button, Loading, PictureMessage } from '@/common';
import { imageAssets, type PictureName } from '@/images';

import type { DriverHomeData } from '../useDriverHomeData';
import type { WorkState } from '../workState';

import { DispatchQueueView } from './DispatchQueueView';

type StateMessage = { picture: PictureName; title?: string; text: string; buttonText?: string };

/**
 * The two excluded states have views of their own. Any other new WorkState must get a row here
 * before the code compiles. A row without `buttonText` shows no action button, as for the two
 * reviews, where the driver can only wait.
 */
const stateMessages: Record<Exclude<WorkState, 'loading' | 'queued'>, StateMessage> = {
  loggedOut: { picture: 'empty25', text: '您尚未登录，暂无法使用该功能', buttonText: '立即登录' },
  menusNotLoaded: { picture: 'empty01', text: '企业加载失败', buttonText: '重新加载' },
  applicationNotLoaded: { picture: 'empty01', text: '认证信息加载失败', buttonText: '重新加载' },
  noEnterprise: { picture: 'empty26', text: '您还未加入企业，暂无法使用该功能', buttonText: '加入企业' },
  nameUnverified: { picture: 'empty19', text: '您尚未实名认证，请先进行实名认证', buttonText: '去认证' },
  driverInReview: { picture: 'iconWaitingYellowLight', title: '正在审核中', text: '您的司机认证申请已提交成功' },
  driverRefused: { picture: 'iconFailure', text: '司机认证申请已被企业拒绝,请重新认证', buttonText: '重新认证' },
  driverUncertified: { picture: 'empty05', text: '若需接收运单，请先做认证司机', buttonText: '去认证司机' },
  noVehicle: {
    picture: 'empty16',
    text: '若您需参与接单，请点击下方“+驾驶车辆” 按钮进行新增驾驶车辆',
    buttonText: '+ 驾驶车辆',
  },
  vehicleInReview: { picture: 'iconWaitingYellowLight', title: '正在审核中', text: '您的车辆资料已提交成功' },
  vehicleRefused: { picture: 'iconFailure', text: '您的车辆资料审核已被企业拒绝，请重新提交', buttonText: '重新提交' },
  unknown: { picture: 'empty01', text: '运单加载失败，请刷新页面' },
  idle: { picture: 'empty01', text: '暂无进行中的运单', buttonText: '申请配货' },
};

/** Icons fill their square. All other pictures include a margin, so they need a larger square. */
const pictureSizeOf = (picture: PictureName) => px2dp(picture.startsWith('icon') ? 200 : 294);

type WorkStateViewProps = { state: WorkState; homeData: DriverHomeData; goToJoinEnterprise: () => unknown };

/** Shows a driver without a waybill what they are waiting for, or what they have to do to get one. */
export function WorkStateView({ state, homeData, goToJoinEnterprise }: WorkStateViewProps) {
  const { userStore, authorityStore } = useStore();

  // Leaving loses the driver's place in the queue, so it is confirmed first; joining is not.
  const confirmLeaveQueue = () =>
    showMessageBox({
      title: '取消配货确认',
      text: '确定要进行取消配货？取消后你当前排队的顺序将不在!',
      okText: '确定',
      cancelText: '取消',
      okFn: () => homeData.sendDispatchStatus(2),
    });
  // Being Partial, this table is not checked against `stateMessages`: a state with a `buttonText`
  // but no handler here would compile and show a button that does nothing.
  const buttonActions: Partial<Record<WorkState, () => unknown>> = {
    loggedOut: () => goTo('LoginView'),
    menusNotLoaded: authorityStore.reloadMenusAndEnterprise,
    applicationNotLoaded: userStore.getApplyEnterpriseStatus,
    noEnterprise: goToJoinEnterprise,
    nameUnverified: () => goTo('IdCardCertif'),
    // This goes through the store's check, unlike `driverUncertified`, which opens the
    // certification page directly.
    driverRefused: () => authorityStore.goToGlobalErrorCode('driver'),
    driverUncertified: () => goTo('DriverCer'),
    // Having no vehicle does not imply having a company, so a driver without one is sent to join a
    // company first.
    noVehicle: () => (userStore.hasEnterprise ? goTo('DriverAddDriveVehicle') : goToJoinEnterprise()),
    vehicleRefused: () => goTo('DriverAddDriveVehicle'),
    // 1 asks for dispatch and 2, sent by `confirmLeaveQueue`, withdraws the request.
    idle: () => homeData.sendDispatchStatus(1),
  };

  // This and the next return must come before the lookup in `stateMessages`, which has no rows for
  // these two states.
  if (state === 'loading') return <Loading text="正在加载中..." style={styles.container} />;
  if (state === 'queued') {
    return (
      <View style={styles.queue}>
        <DispatchQueueView queuePosition={homeData.queuePosition} />
        <Button.Submit
          text="取消配货"
          onClick={confirmLeaveQueue}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      </View>
    );
  }

  const { picture, title, text, buttonText } = stateMessages[state];
  // A driver cannot ask to be dispatched until their vehicle data has arrived.
  const canOnlyReload = state === 'unknown' || (state === 'idle' && !homeData.hasVehicleData);
  // If the application could not be loaded, the store's reason replaces the general text when
  // there is one. For refused vehicles the reasons follow as extra lines, so two reasons make
  // three lines. The reload button takes precedence over the state's own: an idle driver whose
  // vehicle data is missing sees 刷新页面 instead of 申请配货.
  return (
    <View style={styles.container}>
      <PictureMessage
        picture={picture}
        title={title}
        lines={[
          (state === 'applicationNotLoaded' && userStore.applicationLoadFailureReason) || text,
          ...(state === 'vehicleRefused' ? homeData.carRejectionReasons : []),
        ]}
        style={styles.message}
        pictureStyle={{ width: pictureSizeOf(picture), height: pictureSizeOf(picture) }}
      />
      {canOnlyReload ? (
        <Button.Submit
          text="刷新页面"
          icon={imageAssets.iconRefreshBlack}
          iconStyle={styles.reloadIcon}
          onClick={() => void homeData.reloadAll()}
          boxStyle={styles.reloadButton}
          btnStyle={styles.reloadContent}
          btnTextStyle={styles.reloadText}
        />
      ) : buttonText ? (
        <Button.Submit
          text={buttonText}
          onClick={buttonActions[state]}
          boxStyle={styles.button}
          btnTextStyle={styles.buttonText}
        />
      ) : null}
    </View>
  );
}

/**
 * Loading and messages share `container`, so its minimum height keeps the card from collapsing
 * between them. `row-reverse` puts the reload icon after its text, which is why its margin is on
 * the left.
 */
const styles = StyleSheet.create({
  container: { minHeight: px2dp(608), alignItems: 'center', justifyContent: 'center', paddingVertical: px2dp(32) },
  message: { paddingHorizontal: px2dp(24) },
  queue: { alignItems: 'center', paddingBottom: px2dp(48) },
  button: { width: px2dp(590), height: px2dp(88), marginTop: px2dp(56), borderRadius: px2dp(44) },
  buttonText: { fontSize: px2dp(32) },
  reloadButton: {
    width: px2dp(240),
    height: px2dp(80),
    marginTop: px2dp(40),
    borderRadius: px2dp(40),
    borderWidth: 1,
    borderColor: Colors.border2,
    backgroundColor: Colors.fill1,
  },
  reloadContent: { flexDirection: 'row-reverse' },
  reloadIcon: { width: px2dp(32), height: px2dp(32), marginRight: 0, marginLeft: px2dp(8) },
  reloadText: { fontSize: px2dp(28), color: Colors.text6 },
});
