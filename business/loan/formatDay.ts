/*
 * Formats a time as YYYY-MM-DD; null, undefined and '' give ''.
 */
import dayjs from 'dayjs';

export const formatDay = (time?: string | null) => (time ? dayjs(time).format('YYYY-MM-DD') : '');
