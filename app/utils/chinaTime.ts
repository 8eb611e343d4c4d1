import dayjs from 'dayjs';

const chinaOffsetMinutes = 480;
const minuteMs = 60_000;

type ParseConfig = { date?: unknown; locale?: string };

// Make dayjs use China's time, even on a phone abroad. The platform sends and expects China's time, in strings without
// a time zone.
dayjs.extend((_, { prototype }) => {
  const { parse } = prototype as unknown as { parse(config: ParseConfig): void };
  Object.assign(prototype, {
    parse(config: ParseConfig) {
      const { date = Date.now(), locale } = config;
      // When dayjs calls this itself, it passes a locale, and the date was already converted.
      if (typeof date !== 'number' || locale) return parse.call(this, config);
      const chinaTime = date + (chinaOffsetMinutes + new Date(date).getTimezoneOffset()) * minuteMs;
      parse.call(this, { ...config, date: new Date(chinaTime) });
    },
  });
});
