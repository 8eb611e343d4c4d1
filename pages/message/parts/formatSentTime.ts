import dayjs from 'dayjs';

const weekdays = ['周日', '周一', '周二', '周三', '周四', '周五', '周六'];

/** Formats the time of a message relative to today, such as "昨天 23:59". Weeks run from Sunday to Saturday. */
export function formatSentTime(sentTime?: string | null, now = dayjs()) {
  const time = dayjs(sentTime ?? '');
  if (!time.isValid()) return '';
  const clockTime = time.format('HH:mm');
  const sunday = now.startOf('day').subtract(now.day(), 'day');

  if (time.isSame(now, 'day')) return `今天 ${clockTime}`;
  if (time.isSame(now.subtract(1, 'day'), 'day')) return `昨天 ${clockTime}`;
  if (!time.isBefore(sunday) && time.isBefore(sunday.add(7, 'day'))) return `${weekdays[time.day()]} ${clockTime}`;
  return time.format(time.isSame(now, 'year') ? 'MM月DD日 HH:mm' : 'YYYY年MM月DD日 HH:mm');
}
