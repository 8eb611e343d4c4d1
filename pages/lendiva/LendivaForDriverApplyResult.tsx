/*
 * Tells the driver that the application was submitted and now waits for the company's decision.
 * The company name comes from the user store, and the component is an observer, so a later change
 * of the name is displayed too. The only button leads back to the driver's loan home page.
 */
import { observer } from 'mobx-react-lite';

import { remountAndGoTo } from '@/app/navigation';
import { useStore } from '@/app/stores';
import { Colors } from '@/app/theme';
import { ResultPage, Text } from '@/common';

const blueText = { color: Colors.primary4 };

/** Confirms that the driver's company has received the loan application. */
export const LendivaForDriverApplyResult = observer(function LendivaForDriverApplyResult() {
  const { entName } = useStore().userStore.enterpriseInfo;
  return (
    <ResultPage
      headerTitle="提交结果"
      picture="iconBigSuccessGreen"
      title="提交成功"
      text={
        <>
          您的申请已提交，请等待<Text style={blueText}>{entName}</Text>审核。 您可以到
          <Text style={blueText}>【首页】--【申请记录】</Text>查询申请进度
        </>
      }
      buttons={[{ text: '返回首页', onClick: () => remountAndGoTo('LendivaForDriverHome') }]}
    />
  );
});
