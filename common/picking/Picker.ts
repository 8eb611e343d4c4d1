import { showWheelPicker } from '@/app/host';

/** Red, green, blue, opacity. */
type Color = readonly number[];

type PickerOptions = {
  pickerTitleText?: string;
  /** The options of a single column, or one list of options per column. */
  pickerData: readonly (string | number)[] | readonly (readonly (string | number)[])[];
  /** The selected option in each column. */
  selectedValue?: readonly (string | number)[];
  pickerConfirmBtnText?: string;
  pickerCancelBtnText?: string;
  pickerConfirmBtnColor?: Color;
  pickerCancelBtnColor?: Color;
  pickerFontColor?: Color;
  pickerBg?: Color;
  pickerToolBarBg?: Color;
  pickerRowHeight?: number;
  onPickerConfirm?: (texts: string[], positions: number[]) => unknown;
  onPickerCancel?: (texts: string[], positions: number[]) => unknown;
  onPickerSelect?: (texts: string[], positions: number[]) => unknown;
};

let options: PickerOptions | undefined;
let close: (() => void) | undefined;

const css = (color?: Color) => color && `rgba(${color.join(',')})`;
const texts = (values: readonly (string | number)[] = []) => values.map(String);

function columnsOf(data: PickerOptions['pickerData']) {
  const isSeveral = data.some(Array.isArray);
  return isSeveral ? (data as readonly (string | number)[][]).map(texts) : [texts(data as readonly string[])];
}

/** The app's only wheel picker. `init` sets the options, `show` and `hide` open and close it. */
export const Picker = {
  init(given: PickerOptions) {
    options = given;
  },
  show() {
    if (!options) return;
    const { pickerData, selectedValue, onPickerConfirm, onPickerCancel, onPickerSelect, ...look } = options;
    close?.();
    close = showWheelPicker({
      columns: columnsOf(pickerData),
      selected: texts(selectedValue),
      title: look.pickerTitleText,
      confirmText: look.pickerConfirmBtnText,
      cancelText: look.pickerCancelBtnText,
      confirmColor: css(look.pickerConfirmBtnColor),
      cancelColor: css(look.pickerCancelBtnColor),
      textColor: css(look.pickerFontColor),
      backgroundColor: css(look.pickerBg),
      onSelect: (chosen, positions) => void onPickerSelect?.(chosen, positions),
      onConfirm: (chosen, positions) => void onPickerConfirm?.(chosen, positions),
      onCancel: () => void onPickerCancel?.(texts(selectedValue), []),
    });
  },
  hide() {
    close?.();
    close = undefined;
  },
};
