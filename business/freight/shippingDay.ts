import dayjs from 'dayjs';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

/** Goods do not leave before today. */
export const isPast = (date: string, now = Date.now()) => dayjs(now).subtract(1, 'day').isAfter(date);

/** Asks for a day on which goods leave; a day that has passed is refused. */
export async function pickShippingDay(title: string, chosen: string | undefined, onPick: (day: string) => void) {
  const day = await DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title,
    themeColor: Colors.primary4,
    defaultTime: chosen?.slice(0, 10) || dayjs().format('YYYY-MM-DD'),
  });
  if (!day) return;
  if (isPast(`${day}T00:00:00`)) tip('发货日期不能早于当前');
  else onPick(day);
}
