/*
 * Adapts a module-wide picker to the host's wheel picker, with one set of options and one close
 * function shared by all callers. Options have to be set before opening, because opening without
 * them does nothing. Opening turns the values into texts and the colors into CSS, and keeps the
 * returned function for closing later.
 */
import { showWheelPicker } from '@/app/host';

/** Red, green, blue, opacity. */
type RgbaColor = readonly number[];

type PickerOptions = {
  pickerTitleText?: string;
  /** The options of a single column, or one list of options per column. */
  pickerData: readonly (string | number)[] | readonly (readonly (string | number)[])[];
  /** The selected option in each column. */
  selectedValue?: readonly (string | number)[];
  pickerConfirmBtnText?: string;
  pickerCancelBtnText?: string;
  pickerConfirmBtnColor?: RgbaColor;
  pickerCancelBtnColor?: RgbaColor;
  pickerFontColor?: RgbaColor;
  pickerBg?: RgbaColor;
  pickerToolBarBg?: RgbaColor;
  pickerRowHeight?: number;
  onPickerConfirm?: (texts: string[], indexes: number[]) => unknown;
  onPickerCancel?: (texts: string[], indexes: number[]) => unknown;
  onPickerSelect?: (texts: string[], indexes: number[]) => unknown;
};

let options: PickerOptions | undefined;
let close: (() => void) | undefined;

/**
 * [255, 0, 0, 1] becomes "rgba(255,0,0,1)"; a missing color stays undefined.
 */
const toCssColor = (color?: RgbaColor) => color && `rgba(${color.join(',')})`;
const toTexts = (values: readonly (string | number)[] = []) => values.map(String);

function columnsOf(data: PickerOptions['pickerData']) {
  // One nested list is enough to treat the data as columns: [1, 2] gives [["1", "2"]], while [[1,
  // 2], ["a"]] gives [["1", "2"], ["a"]].
  const isColumnList = data.some(Array.isArray);
  return isColumnList ? (data as readonly (string | number)[][]).map(toTexts) : [toTexts(data as readonly string[])];
}

/** The app's only wheel picker. `init` sets the options, `show` and `hide` open and close it. */
export const Picker = {
  init(newOptions: PickerOptions) {
    options = newOptions;
  },
  show() {
    if (!options) return;
    const { pickerData, selectedValue, onPickerConfirm, onPickerCancel, onPickerSelect, ...appearance } = options;
    // The variable holds just one close function, so the previous picker has to be closed before
    // its function is overwritten.
    close?.();
    close = showWheelPicker({
      columns: columnsOf(pickerData),
      selectedTexts: toTexts(selectedValue),
      title: appearance.pickerTitleText,
      confirmText: appearance.pickerConfirmBtnText,
      cancelText: appearance.pickerCancelBtnText,
      confirmColor: toCssColor(appearance.pickerConfirmBtnColor),
      cancelColor: toCssColor(appearance.pickerCancelBtnColor),
      textColor: toCssColor(appearance.pickerFontColor),
      backgroundColor: toCssColor(appearance.pickerBg),
      onSelect: (selectedTexts, indexes) => void onPickerSelect?.(selectedTexts, indexes),
      onConfirm: (selectedTexts, indexes) => void onPickerConfirm?.(selectedTexts, indexes),
      // Cancelling reports the initial selection with no indexes, not the position of the wheels.
      onCancel: () => void onPickerCancel?.(toTexts(selectedValue), []),
    });
  },
  hide() {
    close?.();
    close = undefined;
  },
};
