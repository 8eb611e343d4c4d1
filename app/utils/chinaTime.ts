import dayjs from 'dayjs';

const china = 480;
const minute = 60_000;

// The platform writes and reads times as texts without a zone, and means those of China. A phone that has crossed the border
// keeps another one, so "now" is what a clock in China shows, in all that this library counts and writes.
dayjs.extend((_, { prototype }) => {
  const { parse } = prototype as unknown as { parse(given: { date?: unknown }): void };
  Object.assign(prototype, {
    parse(given: { date?: unknown }) {
      const now = new Date();
      const shown = now.getTime() + (china + now.getTimezoneOffset()) * minute;
      parse.call(this, given.date === undefined ? { ...given, date: new Date(shown) } : given);
    },
  });
});
