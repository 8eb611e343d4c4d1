import dayjs from 'dayjs';

import { DataModule } from '@/app/host';
import { tip } from '@/app/navigation';
import { Colors } from '@/app/theme';

/** Whether a time is more than a day ago. For the start of a shipping day, this means that the day is over. */
export const isMoreThanOneDayAgo = (date: string, now = Date.now()) => dayjs(now).subtract(1, 'day').isAfter(date);

/** Lets the user select a shipping date, and rejects dates in the past. */
export async function selectShippingDate(
  title: string,
  initialDate: string | undefined,
  onSelect: (day: string) => void,
) {
  const day = await DataModule.selectDate({
    format: 'yyyy-MM-dd',
    title,
    themeColor: Colors.primary4,
    defaultTime: initialDate?.slice(0, 10) || dayjs().format('YYYY-MM-DD'),
  });
  if (!day) return;
  if (isMoreThanOneDayAgo(`${day}T00:00:00`)) tip('发货日期不能早于当前');
  else onSelect(day);
}
