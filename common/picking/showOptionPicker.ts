import { Picker } from './Picker';

/** Lets the user select one of a few records by name. The picker starts at `chosenName`. */
export function showOptionPicker<Option extends { name: string }>(
  title: string,
  options: readonly Option[],
  chosenName: string | undefined,
  take: (option: Option) => unknown,
) {
  Picker.init({
    pickerTitleText: title,
    pickerData: options.map(({ name }) => name),
    selectedValue: chosenName === undefined ? [] : [chosenName],
    onPickerConfirm: (_, [position]) => take(options[position]),
  });
  Picker.show();
}
