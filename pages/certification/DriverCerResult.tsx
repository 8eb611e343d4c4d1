/*
 * Maps the driver's certification state to a result page with a picture, a text and the next
 * actions. Loading writes to the user store, and the observer renders again from `driverCert`, so
 * the reply itself is never passed around here. Until a load ends the spinner hides the outcome;
 * afterwards a missing state leads to the failure view with a retry.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { goBack, goTo, runInBackground, useOnDataChange, useOnFocus } from '@/app/navigation';
import { type DriverCert, driverIdentity, store, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { HeaderButton, LoadFailed, Loading, QVHeader } from '@/common';

import { type Outcome, OutcomeView } from './parts/OutcomePage';

const openCertification = () => store.authorityStore.goToGlobalErrorCode('driver');
const readingTimeMs = 1000;

/** Returns what to show a driver without a certificate, depending on their last application. */
function toOutcome({ state, entName = '', reason = '' }: DriverCert): Outcome | undefined {
  // Each state has its own branch that returns, and the last return takes every state not named
  // before it.
  if (state === 'certified') {
    // The application was approved while the driver was waiting on this page.
    return {
      picture: 'iconBigSuccessGreen',
      title: '您的司机认证已通过',
      buttons: [{ text: '查看司机资料', onClick: () => goTo('DriverInfo') }],
    };
  }
  if (state === 'inReview') {
    const confirmWithdrawAndReapply = () =>
      store.userStore.checkApplyEnterprise(async () => {
        // Give the driver time to read that the application was withdrawn.
        await new Promise((resolve) => setTimeout(resolve, readingTimeMs));
        await openCertification();
      });
    return {
      picture: 'iconBigSuccessGreen',
      title: '您的司机认证申请已提交成功',
      buttons: [
        { text: '确定', onClick: goBack },
        { text: '撤销申请，重新提交', onClick: confirmWithdrawAndReapply },
      ],
    };
  }
  // With an empty reason, `text` is the empty string instead of a label with nothing after it.
  if (state === 'refused') {
    return {
      picture: 'iconBigFailureOrange',
      title: `非常抱歉，您的司机认证已被${entName}拒绝`,
      text: reason && `原因：${reason}`,
      isErrorText: true,
      buttons: [{ text: '重新认证', onClick: openCertification }],
    };
  }
  // No state means that there is nothing to judge by. Returning undefined makes the page show the
  // failure view instead of inviting the driver to apply.
  if (!state) return;
  return {
    picture: 'empty05',
    title: '请点击“司机认证”按钮提交申请加入物流企业',
    buttons: [{ text: '司机认证', onClick: openCertification }],
  };
}

/** Shows the state of a driver's certification, and what the driver can do next. */
export const DriverCerResult = observer(function DriverCerResult() {
  const { userStore, authorityStore, requestTracker } = useStore();
  const [isLoading, setIsLoading] = useState(true);
  const latestRequestIdRef = useRef(0);

  async function load() {
    // Loads can overlap, and only the newest may end the spinner. If a retry starts request 2
    // while request 1 is running, request 1 finds 1 !== 2 and leaves the spinner on until request
    // 2 finishes.
    const requestId = ++latestRequestIdRef.current;
    setIsLoading(true);
    // Not awaited, so the spinner depends on the certification request alone.
    void authorityStore.listModSysByUserId({ type: driverIdentity.role, modCode: driverIdentity.modCode });
    await userStore.loadCertification();
    if (requestId === latestRequestIdRef.current) setIsLoading(false);
  }
  useOnFocus(load);
  // This refresh bypasses `load`, so the current outcome stays on screen instead of giving way to
  // the spinner.
  useOnDataChange(() => runInBackground(userStore.loadCertification));

  const outcome = toOutcome(userStore.driverCert);
  return (
    <View style={styles.page}>
      <QVHeader
        title="司机资料"
        renderRight={() => <HeaderButton text="认证记录" onClick={() => goTo('DriverCerList')} />}
      />
      {isLoading ? (
        <Loading />
      ) : outcome ? (
        <OutcomeView {...outcome} />
      ) : (
        <LoadFailed
          reason={requestTracker.refusalReasonOf('driver') || userStore.applicationLoadFailureReason}
          onRetry={load}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 } });
