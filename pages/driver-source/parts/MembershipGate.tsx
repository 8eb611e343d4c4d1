import { observer } from 'mobx-react-lite';

import { goTo, runInBackground, useOnFocus } from '@/app/navigation';
import { isEnterprise, toPlatformIdentity, useStore } from '@/app/stores';
import { px2dp } from '@/app/theme';
import { Button, LoadFailed, Loading, QVEmpty } from '@/common';

const messageStyles = { boxStyle: { marginTop: px2dp(120) }, imgStyle: { width: px2dp(294), height: px2dp(294) } };
const buttonStyle = { width: 160, height: 44, borderRadius: 22, marginTop: 24 } as const;

/**
 * Shown instead of the cargo sources if the driver does not belong to a company: the state of their application to join
 * one, and the next step.
 */
export const MembershipGate = observer(function MembershipGate() {
  const { userStore, authorityStore } = useStore();
  const applicationState = userStore.applyEnterpriseStatus;
  // A company may have accepted the driver in the meantime, so check this whenever the page is focused.
  useOnFocus(() => runInBackground(userStore.reloadMembership));

  const openJoinPage = () =>
    authorityStore.goToGlobalErrorCodeCallBack('driver', () => {
      const joinType = isEnterprise(toPlatformIdentity(userStore).role) ? 'enterprise' : '';
      if (!userStore.hasEnterprise) goTo('JoinEnterpriseEntry', { joinType });
    });

  // Without the menus, the app can't tell whether the driver has a company, so don't ask them to join one yet.
  const menusState = userStore.membership === 'none' && authorityStore.menusLoadState;
  if (menusState === 'loading' || userStore.applicationLoadState === 'loading') return <Loading />;
  if (menusState)
    return <LoadFailed reason={authorityStore.menusRefusalReason} onRetry={authorityStore.reloadMenusAndEnterprise} />;
  if (userStore.applicationLoadState)
    return <LoadFailed reason={userStore.applicationLoadFailureReason} onRetry={userStore.getApplyEnterpriseStatus} />;
  if (applicationState === 1) {
    return (
      <QVEmpty
        {...messageStyles}
        emptyImg="iconWaitingYellowLight"
        title="正在审核中"
        desc="您的司机认证申请已提交成功"
      />
    );
  }
  if (applicationState === 3) {
    const openCertification = () => authorityStore.goToGlobalErrorCode('driver');
    return (
      <QVEmpty
        {...messageStyles}
        emptyImg="iconFailure"
        desc="司机认证申请已被企业拒绝,请重新认证"
        renderFooter={() => <Button.Submit text="重新认证" onClick={openCertification} boxStyle={buttonStyle} />}
      />
    );
  }
  // Documents are submitted to a company, so ask for them only if the driver has already applied to join one.
  if (applicationState && userStore.membership === 'applicant') {
    const openCertification = () => authorityStore.goToGlobalErrorCodeCallBack('driver', () => goTo('DriverCer'));
    return (
      <QVEmpty
        {...messageStyles}
        emptyImg="empty05"
        desc="若需接收运单，请先做认证司机"
        renderFooter={() => <Button.Submit text="去认证司机" onClick={openCertification} boxStyle={buttonStyle} />}
      />
    );
  }
  return (
    <QVEmpty
      {...messageStyles}
      emptyImg="empty26"
      desc="您还未加入企业，暂无法使用该功能"
      renderFooter={() => (
        <Button.Submit
          text="加入企业"
          onClick={() => userStore.checkApplyEnterprise(openJoinPage)}
          boxStyle={buttonStyle}
        />
      )}
    />
  );
});
