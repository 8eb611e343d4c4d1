import dayjs from 'dayjs';

export const formatDay = (time?: string | null) => (time ? dayjs(time).format('YYYY-MM-DD') : '');
/** Formats a month such as "2027-01" as "2027年01月". */
export const formatMonth = (month = '') => month.replace(/^(\d{4})-(\d{2}).*$/, '$1年$2月');
