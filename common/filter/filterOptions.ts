/** A filter option as stored in the state of a page. */
export type FilterOption = {
  name: string;
  val?: string | number | null;
  isClick?: boolean;
  /** For a range of days: adds one day, so that "近3天" is today and the three days before it. */
  addsOneDay?: boolean;
  /** For a range of months: counts a month as 30 days, so that "近1月" is today and the 29 days before it. */
  countsMonthsAs30Days?: boolean;
};

const haveSameValue = (a: FilterOption, b: FilterOption) => String(a.val) === String(b.val);

/**
 * Returns the options after a tap on one of them. The list and the options in it are copied, so that the page's presets
 * don't change.
 */
export const toggleOption = <Option extends FilterOption>(
  options: readonly Option[],
  index: number,
  multiple = false,
) =>
  options.map((option, i) => {
    if (i === index) return { ...option, isClick: !option.isClick };
    return { ...option, isClick: Boolean(option.isClick) && (multiple || haveSameValue(option, options[index])) };
  });
