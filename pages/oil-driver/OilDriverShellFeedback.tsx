import { goBack, goTo, returnTo, type ScreenProps } from '@/app/navigation';
import { ResultPage } from '@/common';

/** The platform's reply to a payment at a partner station. */
export function OilDriverShellFeedback({ route }: ScreenProps<'OilDriverShellFeedback'>) {
  const { success, msg } = route.params.data;
  const done = { text: '完成', onClick: () => returnTo('QvyhSriverShellMain') };
  // Go back to the payment form, which is still filled in.
  const retry = { text: '重新支付', onClick: goBack };
  const cards = { text: '查看油卡', onClick: () => goTo('OilDriverShellCard') };
  return success ? (
    <ResultPage picture="iconBigSuccessGreen" title="支付成功" buttons={[done, cards]} />
  ) : (
    <ResultPage picture="iconFailure" title="支付失败" text={msg} buttons={[retry, cards]} />
  );
}
