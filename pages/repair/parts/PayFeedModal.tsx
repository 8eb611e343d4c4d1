/*
 * A sheet with an alert picture, a request to enter the repair amount again and one button; the
 * button and the sheet's own close request both run `closeFeedModal`, and the parent decides
 * through `visible` whether it shows.
 */
import { px2dp } from '@/app/theme';
import { BottomSheet } from '@/common';
import { PictureMessage } from '@/common/messages/PictureMessage';
import { Icon } from '@/ui-kit';

type PayFeedModalProps = { visible: boolean; closeFeedModal: () => unknown };

/** Shows the driver what to do after a failed payment. */
export const PayFeedModal = ({ visible, closeFeedModal }: PayFeedModalProps) => (
  <BottomSheet visible={visible} persistent onClose={closeFeedModal} backdropColor="rgba(0,0,0,0.5)">
    <PictureMessage
      picture={<Icon name="base-icon-alert-circle" size={120} />}
      title="核销失败"
      lines="请重新输入检修金额进行核销"
      button={{ text: '我知道了', onClick: closeFeedModal }}
      style={{ paddingVertical: px2dp(60) }}
    />
  </BottomSheet>
);
