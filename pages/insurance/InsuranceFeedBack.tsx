import { goTo, type ScreenProps } from '@/app/navigation';
import { ResultPage } from '@/common';

/** How the application went; it leads on to the list of all of them. */
export const InsuranceFeedBack = ({ route }: ScreenProps<'InsuranceFeedBack'>) => {
  const { headerTitle, status, title = '', desc } = route.params;
  return (
    <ResultPage
      header={headerTitle}
      picture={status === true ? 'iconBigSuccessGreen' : 'iconFailure'}
      title={title}
      text={desc}
      isFinal
      buttons={[{ text: '完成', onClick: () => goTo('InsuranceApplyListMy', { routerFrom: 'InsuranceFeedBack' }) }]}
    />
  );
};
