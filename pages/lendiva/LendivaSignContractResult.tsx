import { remountAndGoTo } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { ResultPage, Text } from '@/common';

/** Confirms that the signed loan application was sent to the lender. */
export const LendivaSignContractResult = () => (
  <ResultPage
    headerTitle="提交结果"
    picture="iconBigSuccessGreen"
    title="提交成功"
    text={
      <>
        您的申请已提交，预计1-2天会有审核结果，您可 以到
        <Text style={{ color: Colors.primary4 }}>【首页】--【申请记录】</Text>
        查询申请进度
      </>
    }
    buttons={[{ text: '返回首页', onClick: () => remountAndGoTo('LendivaHome') }]}
  />
);
