import { Picker } from './Picker';

/** Lets the user select one of a few records by name. The picker starts at `selectedName`. */
export function showOptionPicker<Option extends { name: string }>(
  title: string,
  options: readonly Option[],
  selectedName: string | undefined,
  onSelect: (option: Option) => unknown,
) {
  Picker.init({
    pickerTitleText: title,
    pickerData: options.map(({ name }) => name),
    selectedValue: selectedName === undefined ? [] : [selectedName],
    onPickerConfirm: (_, [index]) => onSelect(options[index]),
  });
  Picker.show();
}
