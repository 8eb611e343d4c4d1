import { goBack, goTo, remountAndGoTo, type ScreenProps } from '@/app/navigation';
import { ResultPage } from '@/common';

/** The platform's reply to a payment at a partner station. */
export function OilDriverShellFeedback({ route }: ScreenProps<'OilDriverShellFeedback'>) {
  const { success, msg } = route.params.data;
  const doneButton = { text: '完成', onClick: () => remountAndGoTo('QvyhSriverShellMain') };
  // Go back to the payment form, which is still filled in.
  const retryButton = { text: '重新支付', onClick: goBack };
  const cardsButton = { text: '查看油卡', onClick: () => goTo('OilDriverShellCard') };
  return success ? (
    <ResultPage picture="iconBigSuccessGreen" title="支付成功" buttons={[doneButton, cardsButton]} />
  ) : (
    <ResultPage picture="iconFailure" title="支付失败" text={msg} buttons={[retryButton, cardsButton]} />
  );
}
