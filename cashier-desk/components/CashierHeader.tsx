import type { ReactNode } from 'react';

import { useBackKey } from '@/app/host';
import { QVHeader } from '@/common';

type CashierHeaderProps = { title?: string; onLeftMenuPress?: () => void; renderLeft?: () => ReactNode };

/** The header of a view. The phone's back button does the same as the header's arrow. */
export function CashierHeader({ title, onLeftMenuPress, renderLeft }: CashierHeaderProps) {
  useBackKey(() => onLeftMenuPress?.());
  return <QVHeader title={title} onLeftMenuPress={onLeftMenuPress} renderLeft={renderLeft} />;
}
