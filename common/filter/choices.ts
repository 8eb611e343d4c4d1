/** One thing to choose in a filter, as screens keep it in their state. */
export type FilterOption = {
  name: string;
  val?: string | number | null;
  isClick?: boolean;
  /** Of a range of days: today is not one of them. */
  todayOnTop?: boolean;
  /** Of a range of months: each has 30 days, today counted. */
  evenMonths?: boolean;
};

const same = (a: FilterOption, b: FilterOption) => String(a.val) === String(b.val);

/** The options after a tap on one of them, as a new list of new records: a screen's presets stay as they are. */
export const chooseOption = <Option extends FilterOption>(options: readonly Option[], index: number, several = false) =>
  options.map((option, i) => {
    if (i === index) return { ...option, isClick: !option.isClick };
    return { ...option, isClick: Boolean(option.isClick) && (several || same(option, options[index])) };
  });
