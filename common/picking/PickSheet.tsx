import { BottomSheet } from '../layers/BottomSheet';

import { PickList, type PickListProps } from './PickList';

type PickSheetProps<Row> = PickListProps<Row> & {
  visible: boolean;
  onClose: () => void;
  title: string;
};

/** A `PickList` in a sheet, which closes itself when a row is taken. */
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
