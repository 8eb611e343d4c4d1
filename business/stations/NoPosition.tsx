import { px2dp } from '@/app/theme';
import { PictureMessage } from '@/common';

/** Shown instead of a list of nearby places if the user's position is not known. */
export const NoPosition = ({ onRetry }: { onRetry: () => unknown }) => (
  <PictureMessage
    picture="empty02"
    lines="获取地理位置信息失败"
    button={{ text: '重新定位', onClick: onRetry }}
    style={{ marginTop: px2dp(180) }}
  />
);
