import type { ReactNode } from 'react';

import { Tip } from '@/common/overlays/Tip';

type ToastContainerProps = {
  content?: ReactNode;
  type?: 'success' | 'fail' | 'offline' | 'loading' | 'info';
  /** In seconds. With 0, the toast stays until it is removed. */
  duration?: number;
  /** Whether the toast blocks all touches while it is shown. */
  mask?: boolean;
  onClose?: () => unknown;
  onAnimationEnd?: () => unknown;
};

const icons = { success: 'success', fail: 'warning', offline: 'warning', loading: 'loading', info: undefined };

/** The kit's toast as a component. */
export const ToastContainer = ({
  content,
  type = 'info',
  duration = 3,
  mask = true,
  ...props
}: ToastContainerProps) => (
  <Tip
    visible
    modal={mask}
    text={content}
    icon={icons[type]}
    time={duration > 0 && duration * 1000}
    onTipDisappear={() => {
      props.onClose?.();
      props.onAnimationEnd?.();
    }}
  />
);
