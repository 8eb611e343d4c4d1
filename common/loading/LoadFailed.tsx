import { px2dp } from '@/app/theme';

import { PictureMessage } from '../messages/PictureMessage';

/**
 * The maximum number of lines for the platform's reason. It can be as long as a server log, but the button below has to
 * stay visible.
 */
export const maxReasonLines = 6;

type LoadFailedProps = {
  onRetry: () => unknown;
  /** The platform's reason, if it gave one. */
  reason?: string;
};

/** Replaces content that failed to load, so that users don't mistake a failure for an empty list. */
export const LoadFailed = ({ onRetry, reason }: LoadFailedProps) => (
  <PictureMessage
    picture={reason ? 'empty03' : 'network_error'}
    lines={reason || '加载失败，请检查网络后重试'}
    maxRowsPerLine={maxReasonLines}
    button={{ text: '重新加载', onClick: onRetry }}
    style={{ paddingVertical: px2dp(120) }}
  />
);
