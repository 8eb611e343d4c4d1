/*
 * Takes photos of both sides of an ID card and submits them to verify the user's identity. The
 * reply's `state` decides what follows: none or 0 refreshes the user's data and moves on, 1 offers
 * a face check, and other values stop here. The face check is a mounted component that is started
 * through a ref, either from the message box or from the help block.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { showMessageBox, tip } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors, px2dp } from '@/app/theme';
import { DocumentPhoto } from '@/business/certificates';
import { bizComponents, fileUrlOf, mayHaveSucceeded, Text, Touchable, withProgress } from '@/common';
import type { FaceCheckHandle } from '@/common/gates/FaceCheck';
import { Picture } from '@/images';

import type { IdCardRequest } from '../apiTypes';
import { OtherAccountHelp } from '../parts/OtherAccountHelp';
import { PhotoFormPage } from '../parts/PhotoFormPage';
import type { StepProps } from '../progress';

const { FaceCheck } = bizComponents;

/**
 * The keys double as the field names of the request and as the source of `IdCardKey`. The values
 * name the sample pictures shown until a photo exists.
 */
export const idCardExamples = { idCardFrontUrl: 'idcard1', idCardBackUrl: 'idcard2' } as const;
export type IdCardKey = keyof typeof idCardExamples;
type IdCardPhotos = Partial<Record<IdCardKey, string>>;

/**
 * The leading space in the first caption appears on screen, but it is trimmed from the
 * accessibility label.
 */
const captions = { idCardFrontUrl: ' 点击拍摄或上传人像面', idCardBackUrl: '点击拍摄或上传国徽面' };

type CertiIdCardPhotosProps = IdCardPhotos & { selectImg: (key: IdCardKey) => unknown };

/** Shows both sides of the ID card, and lets the user take or choose a photo of each. */
export const CertiIdCardPhotos = ({ selectImg, ...photos }: CertiIdCardPhotosProps) => (
  <View style={styles.cards}>
    {(['idCardFrontUrl', 'idCardBackUrl'] as const).map((key) => {
      // Without a file id the sample picture takes the photo's place.
      const fileId = photos[key];
      return (
        <Touchable
          key={key}
          accessibilityRole="button"
          accessibilityLabel={captions[key].trim()}
          onPress={() => selectImg(key)}
        >
          <View style={styles.card}>
            {fileId ? (
              <DocumentPhoto uri={fileUrlOf(fileId, 312)} />
            ) : (
              <Picture name={idCardExamples[key]} width="100%" height="100%" />
            )}
          </View>
          <Text style={styles.caption}>{captions[key]}</Text>
        </Touchable>
      );
    })}
  </View>
);

type CertiIdCardStepProps = { photos: IdCardPhotos; selectImg: (key: IdCardKey) => unknown } & StepProps;

/** Verifies the user's identity. If it already belongs to another account, a face check merges the two accounts. */
export function CertiIdCardStep({ photos, selectImg, goToNextStep, submitStep }: CertiIdCardStepProps) {
  const { userStore } = useStore();
  const faceCheckRef = useRef<FaceCheckHandle>(null);
  // Never reset here, so the help block stays and offers the face check again after the message
  // box is cancelled.
  const [hasOtherAccount, setHasOtherAccount] = useState(false);
  const { idCardFrontUrl, idCardBackUrl } = photos;
  // Does nothing while `FaceCheck` is not mounted, because the ref is then null.
  const startFace = () => faceCheckRef.current?.startFace();

  async function submit() {
    // Both sides are required. The check also narrows the two ids to strings, which the request
    // below relies on.
    if (!idCardFrontUrl || !idCardBackUrl) return tip('请先上传证件');
    const { userId } = userStore.userBaseInfo;
    const idCardFields: IdCardRequest = { idCardFrontUrl, idCardBackUrl, userId };
    const failedReply = await submitStep(
      () => withProgress('正在认证中...', () => api.user.certificatUser(idCardFields)),
      async (reply) => {
        // This callback also runs if the platform refused the new photos but the earlier ones are still valid. In that
        // case, show the reason and continue.
        if (!mayHaveSucceeded(reply)) tip(reply.msg);
        // A reply without data yields an undefined `state` and is handled like state 0.
        const { state, remark } = reply.data ?? {};
        // The identity belongs to another account, so the wizard stays on this step and waits for
        // the user's choice.
        if (state === 1) {
          setHasOtherAccount(true);
          return showMessageBox({ text: remark, okText: '实名认证', cancelText: '取消', okFn: startFace });
        }
        if (state) return;
        // Both refreshes must finish before the next step opens, so that it doesn't start from
        // outdated user data. If either of them throws, the wizard doesn't advance.
        await Promise.all([userStore.getUserInfo(), userStore.getUserAuthInBusiness()]);
        await goToNextStep();
      },
    );
    if (failedReply) showMessageBox({ text: failedReply.msg, okText: '确定' });
  }

  return (
    <PhotoFormPage onSubmit={submit}>
      {hasOtherAccount && <OtherAccountHelp startFace={startFace} />}
      <CertiIdCardPhotos {...{ selectImg, idCardFrontUrl, idCardBackUrl }} />
      <FaceCheck ref={faceCheckRef} />
    </PhotoFormPage>
  );
}

/**
 * Cards have a fixed size and hide their overflow, so photos and sample pictures fill the same
 * rounded frame.
 */
const styles = StyleSheet.create({
  cards: { alignItems: 'center', gap: px2dp(32), paddingVertical: px2dp(40), backgroundColor: Colors.fill1 },
  card: { width: px2dp(520), height: px2dp(312), borderRadius: px2dp(16), overflow: 'hidden' },
  caption: {
    marginTop: px2dp(16),
    fontSize: px2dp(24),
    lineHeight: px2dp(34),
    color: Colors.text4,
    textAlign: 'center',
  },
});
