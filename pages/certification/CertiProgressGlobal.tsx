import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { useOnce } from '@/app/host';
import { goBack, quietly, useFresh } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { type CertificationProgress, store, useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { Loading, mayBeDone, PictureMessage, tellInBox } from '@/common';
import {
  type DriverPhotoKey,
  readPage,
  useCertificatePhotos,
  type VehiclePhotoKey,
  wayOfPage,
} from '@/common/certificates';

import { CertiStepBar } from './parts/CertiStepBar';
import { CertiCarStep } from './steps/CertiCarStep';
import { CertiDriverStep } from './steps/CertiDriverStep';
import { CertiIdCardStep, idCardExamples, type IdCardKey } from './steps/CertiIdCardStep';
import { JoinEnterpriseFlow } from './steps/JoinEnterpriseFlow';

type PhotoKey = IdCardKey | DriverPhotoKey | VehiclePhotoKey;

const isIdCard = (key: PhotoKey): key is IdCardKey => key in idCardExamples;
const failure = { title: '提醒', refused: '上传出错，请重试', lost: '上传出错，请重试' };

/** Here the wizard reads no more of a vehicle than the first page of its licence. */
const isRead = (key: PhotoKey) => !key.includes('_') || key.startsWith('licensefrontPhotoId'); // sic

/** The scene with every step; another that was asked about before may leave out the one that is missing here. */
const sceneCode = 'driverScene';

/** Leads a user through what the platform wants to know of him before it lets him go on; then he is back there. */
export const CertiProgressGlobal = observer(function CertiProgressGlobal() {
  const { userStore } = useStore();
  const progress = userStore.globalCertiProcess;
  const current = progress.all_process && progress.need_do?.[0]?.checkCode;
  const [question, setQuestion] = useState<'open' | 'failed' | 'answered'>(current ? 'answered' : 'open');

  const papers = useCertificatePhotos<PhotoKey>({
    directory: 'upload?dirName=certi',
    failure,
    wayOf: (key) => (isIdCard(key) ? {} : wayOfPage(key)),
    recognise: (key, fileId) => (isRead(key) ? readPage(key, fileId) : undefined),
  });

  // Some screens open the wizard without having asked for the steps.
  async function ask() {
    setQuestion('open');
    const reply = await userStore.businessPrepareFromScene(sceneCode);
    setQuestion(reply.success || reply.code === 1001 ? 'answered' : 'failed');
  }
  // Only what was missing at the opening is asked for.
  useOnce(() => {
    if (!current) void ask();
  });

  async function next() {
    // A late answer may have passed the step before.
    if (userStore.globalCertiProcess.need_do?.[0]?.checkCode !== current) return;
    const remaining = await userStore.businessPrepareFromSceneNoFetch();
    if (!remaining.length) goBack();
  }

  /** A step without a reply, or one that is refused because it was done before: whether it is done the platform knows. */
  const isUnsure = useRef(false);
  /** The photos that the platform has if the step is done. */
  const sent = useRef(papers.photos);
  async function goOnIfDone() {
    if (!isUnsure.current) return;
    const reply = await api.user.businessPrepareFromScene<CertificationProgress | null>({ sceneCode });
    if (!reply.success || !isUnsure.current) return;
    isUnsure.current = false;
    const { all_process = [], need_do = [] } = reply.data ?? {};
    const isAmong = (steps: typeof need_do) => steps.some(({ checkCode }) => checkCode === current);
    // Another scene may not know the step.
    if (isAmong(need_do) || !isAmong(all_process)) return;
    // The steps that follow are taken for the enterprise that he has joined.
    if (current === 'entCheck') await store.authorityStore.reloadMenus();
    const isRetaken = ([key, fileId]: string[]) => fileId && fileId !== sent.current[key as PhotoKey];
    if (Object.entries(papers.photos).some(isRetaken)) tellInBox('上一步已提交成功，之后重拍的照片未使用');
    await next();
  }
  useFresh(() => quietly(question === 'failed' ? ask : goOnIfDone));
  function onReply(reply: ServerReply) {
    // A refusal may only say that the photos before have arrived.
    if (mayBeDone(reply) || !isUnsure.current) sent.current = papers.photos;
    isUnsure.current ||= !reply.success;
  }
  const ways = { next, onReply };

  if (!current) {
    if (question === 'open') return <Loading />;
    const [lines, button] =
      question === 'failed'
        ? ['认证信息加载失败', { text: '重新加载', onClick: ask }]
        : ['当前没有需要完成的认证', { text: '返回', onClick: goBack }];
    return <PictureMessage picture="empty01" lines={lines} button={button} style={styles.message} />;
  }
  return (
    <View style={styles.page}>
      <CertiStepBar progress={progress} />
      {current === 'entCheck' && <JoinEnterpriseFlow {...ways} />}
      {current === 'selfCheck' && <CertiIdCardStep {...papers} {...ways} />}
      {current === 'driverCheck' && <CertiDriverStep {...papers} {...ways} />}
      {current === 'carCheck' && <CertiCarStep {...papers} {...ways} />}
      {papers.picker}
    </View>
  );
});

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  message: { marginTop: 120 },
});
