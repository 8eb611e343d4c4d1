/*
 * Wraps the searchable list in a bottom sheet whose visibility the parent controls, and passes the
 * list's props through except for the selection handler.
 */
import { BottomSheet } from '../layers/BottomSheet';

import { SelectList, type SelectListProps } from './SelectList';

type SelectSheetProps<Row, Params> = SelectListProps<Row, Params> & {
  visible: boolean;
  onClose: () => void;
  title: string;
};

/** A `SelectList` in a sheet, which closes when the user selects a row. */
export function SelectSheet<Row, Params extends object>({
  visible,
  onClose,
  title,
  ...listProps
}: SelectSheetProps<Row, Params>) {
  function handleSelect(row: Row) {
    // The parent is asked to close first, so this happens even if `onSelect` throws.
    onClose();
    return listProps.onSelect(row);
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title} height="80%">
      <SelectList {...listProps} onSelect={handleSelect} />
    </BottomSheet>
  );
}
