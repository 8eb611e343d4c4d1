/*
 * Formats a time as YYYY-MM-DD, or as '' if it is missing.
 */
import dayjs from 'dayjs';

export const dayOf = (time?: string | null) => (time ? dayjs(time).format('YYYY-MM-DD') : '');
