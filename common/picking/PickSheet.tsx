import { BottomSheet } from '../layers/BottomSheet';

import { PickList, type PickListProps } from './PickList';

type PickSheetProps<Row> = PickListProps<Row> & {
  visible: boolean;
  onClose: () => void;
  title: string;
};

/** A `PickList` in a sheet, which closes when the user selects a row. */
export function PickSheet<Row>({ visible, onClose, title, ...list }: PickSheetProps<Row>) {
  function take(row: Row) {
    onClose();
    return list.onPick(row);
  }
  return (
    <BottomSheet visible={visible} onClose={onClose} title={title} height="80%">
      <PickList {...list} onPick={take} />
    </BottomSheet>
  );
}
