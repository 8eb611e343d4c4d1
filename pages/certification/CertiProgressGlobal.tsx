import { NavigationContext } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useEffectOnce, withTimeout } from '@/app/host';
import { goBack, runInBackground, useReloadOnFocus, withoutErrorTip } from '@/app/navigation';
import { createLostReply } from '@/app/request';
import { type Enterprise, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { requiresCertification } from '@/app/utils/isPlatformReply';
import {
  type DriverPhotoKey,
  photoSourceOfKey,
  recogniseDocument,
  useCertificatePhotos,
  type VehiclePhotoKey,
} from '@/business/certificates';
import { Loading, mayHaveSucceeded, PictureMessage, showAlert } from '@/common';

import { CertiStepBar } from './parts/CertiStepBar';
import type { StepProps } from './progress';
import { CertiCarStep } from './steps/CertiCarStep';
import { CertiDriverStep } from './steps/CertiDriverStep';
import { CertiIdCardStep, idCardExamples, type IdCardKey } from './steps/CertiIdCardStep';
import { JoinEnterpriseFlow } from './steps/JoinEnterpriseFlow';

type PhotoKey = IdCardKey | DriverPhotoKey | VehiclePhotoKey;

const isIdCardKey = (key: PhotoKey): key is IdCardKey => key in idCardExamples;
const uploadErrorMessages = { title: '提醒', refused: '上传出错，请重试', noReply: '上传出错，请重试' };

/** Whether the wizard extracts the text from a photo. For vehicles, it reads only the first page of the licence. */
const shouldRecognise = (key: PhotoKey) => !key.includes('_') || key.startsWith('licensefrontPhotoId'); // sic

/**
 * The platform's code for the set of all certification steps. Other sets may lack the step that the user needs here.
 */
const sceneCode = 'driverScene';

/**
 * After a refusal, the wizard checks for at most this many milliseconds whether an earlier submission has already
 * completed the step.
 */
const stepCheckTimeoutMs = 3000;

/**
 * Guides the user through the certification steps that the platform requires, and then returns to the previous page.
 */
export const CertiProgressGlobal = observer(function CertiProgressGlobal() {
  const { userStore } = useStore();
  const progress = userStore.globalCertiProcess;
  const currentStepCode = progress.all_process && progress.need_do?.[0]?.checkCode;
  /**
   * The company that the user has joined in this wizard. It can differ from `enterpriseInfo`: employees who join
   * another company to drive for it keep acting for their own company.
   */
  const [joinedEnterprise, setJoinedEnterprise] = useState<Enterprise>();
  const { enterpriseId, entName } = joinedEnterprise ?? userStore.enterpriseInfo;
  const [loadState, setLoadState] = useState<'loading' | 'failed' | 'loaded'>(currentStepCode ? 'loaded' : 'loading');

  const photoForm = useCertificatePhotos<PhotoKey>({
    uploadPath: 'upload?dirName=certi',
    uploadErrorMessages,
    photoSourceOf: (key) => (isIdCardKey(key) ? {} : photoSourceOfKey(key)),
    recognise: (key, fileId) => (shouldRecognise(key) ? recogniseDocument(key, fileId) : undefined),
  });

  // Some pages open the wizard without having loaded the steps.
  async function loadSteps() {
    setLoadState('loading');
    const reply = await userStore.businessPrepareFromScene(sceneCode);
    setLoadState(reply.success || requiresCertification(reply) ? 'loaded' : 'failed');
  }
  useEffectOnce(() => {
    if (!currentStepCode) void loadSteps();
  });

  /** Whether the wizard has already left this step, for example because of a late reply. */
  const hasLeftStep = () => userStore.globalCertiProcess.need_do?.[0]?.checkCode !== currentStepCode;
  async function goToNextStep() {
    if (hasLeftStep()) return;
    // After the last step, show the loading state while the page closes, instead of a message that nothing is left to
    // do.
    if (userStore.globalCertiProcess.need_do?.length === 1) setLoadState('loading');
    const remainingSteps = await userStore.businessPrepareFromSceneNoFetch();
    if (!remainingSteps.length) goBack();
  }

  /**
   * A submission that may or may not have reached the platform: the photos that were sent, and how to continue if it
   * did.
   */
  type Submission = { onComplete: () => unknown; photos: typeof photoForm.photos };
  const unconfirmedSubmissionRef = useRef<Submission>(undefined);
  const navigation = useContext(NavigationContext);
  async function continueIfDone(isAfterRefusal = false) {
    const submission = unconfirmedSubmissionRef.current;
    if (!submission) return false;
    const requestSteps = () => api.user.businessPrepareFromScene({ sceneCode });
    const reply = await withoutErrorTip(() =>
      isAfterRefusal ? withTimeout(stepCheckTimeoutMs, requestSteps).catch(createLostReply) : requestSteps(),
    );
    if (hasLeftStep()) return true;
    // If the user is on another page by now, for example to check the records, the wizard continues when they return.
    if (!reply.success || navigation?.isFocused() === false) return false;
    const { all_process = [], need_do = [] } = reply.data ?? {};
    const includesCurrentStep = (steps: typeof need_do) => steps.some(({ checkCode }) => checkCode === currentStepCode);
    // If the step is in neither list, the reply does not say whether it is done.
    const isDone = !includesCurrentStep(need_do) && includesCurrentStep(all_process);
    // Another call has already handled this submission, and continues the wizard itself.
    if (unconfirmedSubmissionRef.current !== submission) return isDone;
    unconfirmedSubmissionRef.current = undefined;
    if (!isDone) return false;
    const isRetaken = ([key, fileId]: string[]) => fileId && fileId !== submission.photos[key as PhotoKey];
    if (Object.entries(photoForm.photos).some(isRetaken)) showAlert('上一步已提交成功，之后重拍的照片未使用');
    await submission.onComplete();
    return true;
  }
  useReloadOnFocus(() => runInBackground(() => (loadState === 'failed' ? loadSteps() : continueIfDone())));
  const submitStep: StepProps['submitStep'] = async (sendRequest, onComplete) => {
    const reply = await withoutErrorTip(sendRequest);
    const submission = { onComplete: () => onComplete(reply), photos: photoForm.photos };
    if (!reply.success) {
      // With this code, the reply itself says which certification is missing, so there is no need to check the steps.
      if (requiresCertification(reply)) return reply;
      // Keep an earlier submission: the platform may have refused this one just because the earlier one has arrived.
      if (mayHaveSucceeded(reply) || !unconfirmedSubmissionRef.current) unconfirmedSubmissionRef.current = submission;
      return (await continueIfDone(!mayHaveSucceeded(reply))) ? undefined : reply;
    }
    unconfirmedSubmissionRef.current = undefined;
    await submission.onComplete();
  };
  const stepProps = { goToNextStep, submitStep, enterpriseId };

  if (!currentStepCode) {
    if (loadState === 'loading') return <Loading />;
    const [lines, button] =
      loadState === 'failed'
        ? ['认证信息加载失败', { text: '重新加载', onClick: loadSteps }]
        : ['当前没有需要完成的认证', { text: '返回', onClick: goBack }];
    return <PictureMessage picture="empty01" lines={lines} button={button} style={styles.message} />;
  }
  return (
    <View style={styles.page}>
      <CertiStepBar progress={progress} entName={entName} />
      {currentStepCode === 'entCheck' && (
        <JoinEnterpriseFlow {...stepProps} joinedEnterprise={joinedEnterprise} onJoin={setJoinedEnterprise} />
      )}
      {currentStepCode === 'selfCheck' && <CertiIdCardStep {...photoForm} {...stepProps} />}
      {currentStepCode === 'driverCheck' && <CertiDriverStep {...photoForm} {...stepProps} />}
      {currentStepCode === 'carCheck' && <CertiCarStep {...photoForm} {...stepProps} />}
      {photoForm.picker}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  message: { marginTop: 120 },
});
