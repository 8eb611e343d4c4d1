import dayjs from 'dayjs';

import './chinaTime';

test("on a phone in Vietnam's time zone, times are formatted in China's time zone", () => {
  jest.useFakeTimers({ now: new Date('2026-12-23T23:30:00+08:00') });
  expect(dayjs().format('YYYY-MM-DD HH:mm')).toBe('2026-12-23 23:30');
  jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-420);
  // A real phone would show 23:30. The extra hour appears only in this test, because it simulates `getTimezoneOffset`,
  // but not `getHours`.
  expect(dayjs().format('YYYY-MM-DD HH:mm')).toBe('2026-12-24 00:30');
  expect(dayjs('2026-12-23 23:30').diff(dayjs(), 'minute')).toBe(-60);
  expect(dayjs('2026-12-23 23:30').format('HH:mm')).toBe('23:30');
  // The time of a photo is stored in seconds since 1970. It is also shown in China's time zone.
  expect(dayjs.unix(Date.now() / 1000).format('HH:mm')).toBe('00:30');
  expect(dayjs().add(5, 'minute').format('HH:mm')).toBe('00:35');
});
