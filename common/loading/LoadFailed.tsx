import { px2dp } from '@/app/theme';

import { PictureMessage } from '../messages/PictureMessage';

/** A reason can be as long as a server's log; not every page scrolls, and the key below has to stay in reach. */
export const reasonRows = 6;

type LoadFailedProps = {
  onRetry: () => unknown;
  /** Why, when the platform said so. */
  reason?: string;
};

/** In place of what did not load: nobody may take a failure for an empty list. */
export const LoadFailed = ({ onRetry, reason }: LoadFailedProps) => (
  <PictureMessage
    picture={reason ? 'empty03' : 'network_error'}
    lines={reason || '加载失败，请检查网络后重试'}
    maxRows={reasonRows}
    button={{ text: '重新加载', onClick: onRetry }}
    style={{ paddingVertical: px2dp(120) }}
  />
);
