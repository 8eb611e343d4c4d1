import { goBack, type ScreenProps } from '@/app/navigation';

import { OutcomeView } from './parts/OutcomePage';

/** Shows whether the platform has accepted a driver's face photo. The driver can choose another photo. */
export function UploadFaceResult({ route }: ScreenProps<'UploadFaceResult'>) {
  const { isSuccess, result } = route.params;
  return isSuccess ? (
    <OutcomeView
      picture="iconBigSuccessGreen"
      title="您的人脸信息已成功录入"
      text="您可以刷脸登录Tarnvik车载设备"
      buttons={[{ text: '修改人脸信息', onClick: goBack }]}
    />
  ) : (
    <OutcomeView
      picture="iconBigFailureOrange"
      title="非常抱歉，您的人脸识别信息未通过"
      text={`原因：${result || '未检测到人脸信息'}`}
      buttons={[{ text: '重新录入', onClick: goBack }]}
    />
  );
}
