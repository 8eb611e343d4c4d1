import dayjs from 'dayjs';

const china = 480;
const minute = 60_000;

type Given = { date?: unknown; locale?: string };

// Make dayjs use China's time, even on a phone abroad. The platform sends and expects China's time, in strings without
// a time zone.
dayjs.extend((_, { prototype }) => {
  const { parse } = prototype as unknown as { parse(given: Given): void };
  Object.assign(prototype, {
    parse(given: Given) {
      const { date = Date.now(), locale } = given;
      // When dayjs calls this itself, it passes a locale, and the date was already converted.
      if (typeof date !== 'number' || locale) return parse.call(this, given);
      const shown = date + (china + new Date(date).getTimezoneOffset()) * minute;
      parse.call(this, { ...given, date: new Date(shown) });
    },
  });
});
