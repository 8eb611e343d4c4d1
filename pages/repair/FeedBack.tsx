/*
 * Turns a numeric status from the route into a result picture and title, with a button that emits
 * the back-to-top event.
 */
import { msg, type ScreenProps } from '@/app/navigation';
import { ResultPage } from '@/common';

const results = [
  { picture: 'iconBigSuccessGreen', title: '成功' },
  { picture: 'iconFailure', title: '失败' },
  { picture: 'iconWaitingCoffee', title: '处理中' },
] as const;

const popToTop = () => msg.emit('router: backToTop');

/** Shows the result of a merchant's write-off. */
export function FeedBack({ route }: ScreenProps<'FeedBack'>) {
  const { status = 2, statusTitle, btnTitle } = route.params;
  // A status outside 0 to 2, such as 7, shows 处理中; statusTitle replaces the text but not the
  // picture.
  const { picture, title } = results[status] ?? results[2];
  return (
    <ResultPage
      headerTitle="核销结果"
      picture={picture}
      title={statusTitle ?? title}
      buttons={[{ text: btnTitle ?? '完成', onClick: popToTop }]}
    />
  );
}
