import dayjs from 'dayjs';

const china = 480;
const minute = 60_000;

type Given = { date?: unknown; locale?: string };

// The platform writes and reads times as texts without a zone, and means those of China. A phone abroad keeps another.
// So "now" and moments given as numbers are what a clock in China shows, in all that this library counts and writes.
dayjs.extend((_, { prototype }) => {
  const { parse } = prototype as unknown as { parse(given: Given): void };
  Object.assign(prototype, {
    parse(given: Given) {
      const { date = Date.now(), locale } = given;
      // The library's own steps name a locale, and count on from what is shown already.
      if (typeof date !== 'number' || locale) return parse.call(this, given);
      const shown = date + (china + new Date(date).getTimezoneOffset()) * minute;
      parse.call(this, { ...given, date: new Date(shown) });
    },
  });
});
