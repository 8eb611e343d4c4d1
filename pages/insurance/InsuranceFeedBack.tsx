import { goTo, type ScreenProps } from '@/app/navigation';
import { ResultPage } from '@/common';

/** Shows the result of an application. Its button opens the list of all applications. */
export const InsuranceFeedBack = ({ route }: ScreenProps<'InsuranceFeedBack'>) => {
  const { headerTitle, status, title = '', desc } = route.params;
  return (
    <ResultPage
      headerTitle={headerTitle}
      picture={status === true ? 'iconBigSuccessGreen' : 'iconFailure'}
      title={title}
      text={desc}
      isBackDisabled
      buttons={[{ text: '完成', onClick: () => goTo('InsuranceApplyListMy', { routerFrom: 'InsuranceFeedBack' }) }]}
    />
  );
};
