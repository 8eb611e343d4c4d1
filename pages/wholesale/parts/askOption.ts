import { Picker } from '@/common';

/** Lets the user choose one of a few records by their names. */
export function askOption<Option>(
  title: string,
  options: readonly Option[],
  nameOf: (option: Option) => string,
  chosen: string | undefined,
  take: (option: Option) => unknown,
) {
  Picker.init({
    pickerTitleText: title,
    pickerData: options.map(nameOf),
    selectedValue: chosen === undefined ? [] : [chosen],
    pickerConfirmBtnText: '确定',
    pickerCancelBtnText: '取消',
    onPickerConfirm: (_, [position]) => take(options[position]),
  });
  Picker.show();
}
