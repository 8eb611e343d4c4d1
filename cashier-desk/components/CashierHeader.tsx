import type { ReactNode } from 'react';

import { useBackKey } from '@/app/host';
import { QVHeader } from '@/common';

type CashierHeaderProps = { title?: string; onLeftMenuPress?: () => void; renderLeft?: () => ReactNode };

/** The bar over a view; the phone's back key does what its arrow does. */
export function CashierHeader({ title, onLeftMenuPress, renderLeft }: CashierHeaderProps) {
  useBackKey(() => onLeftMenuPress?.());
  return <QVHeader title={title} onLeftMenuPress={onLeftMenuPress} renderLeft={renderLeft} />;
}
