import { goHome } from '@/app/navigation';
import { ResultPage } from '@/common';

/** Confirms that the application to activate factoring was submitted. The user can't go back to the form. */
export const FactoringApplySuccess = () => (
  <ResultPage
    headerTitle="提交结果"
    picture="iconBigSuccessGreen"
    title="提交成功"
    text="您的申请资料已提交，预计1-2个工作日出审核结果，请耐心等待。"
    buttons={[{ text: '返回首页', onClick: () => goHome() }]}
  />
);
