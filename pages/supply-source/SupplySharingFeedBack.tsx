import { closeFlowAndGoTo, type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { ResultPage } from '@/common';

/**
 * Shows whether the company's vehicles were signed up for a source, with buttons that lead to the waybills or to other
 * sources.
 */
export function SupplySharingFeedBack({ route }: ScreenProps<'SupplySharingFeedBack'>) {
  const { status, title, desc } = route.params;
  function finish() {
    sendDeviceEvent('refrashMainSourceList');
    closeFlowAndGoTo('SupplySharingMain');
  }
  return (
    <ResultPage
      isBackDisabled
      headerTitle="抢单结果"
      picture={status ? 'iconBigSuccessGreen' : 'iconFailure'}
      title={title}
      text={desc}
      buttons={
        status
          ? [
              { text: '完成', onClick: finish },
              { text: '查看运单', onClick: () => closeFlowAndGoTo('SupplySharingMyCarriage') },
            ]
          : [{ text: '查看其他货源', onClick: () => closeFlowAndGoTo('SupplySharingMain') }]
      }
    />
  );
}
